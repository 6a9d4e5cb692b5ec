/*
 * Lets callers switch a platform on or off whatever its kind.
 */
namespace Drevno;

public interface IPlatform
{
    void Activate(bool enable);
}
