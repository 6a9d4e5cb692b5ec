/*
 * Defines the login function's name as a shared constant.
 */
namespace Vantor;

public static class BackendServiceFunctions
{
    public const string Login = "amazon-auth_login";
}
