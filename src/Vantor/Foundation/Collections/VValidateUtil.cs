namespace Vantor;

public static class VValidateUtil
{
    /// <summary>Removes what isn't of the type, empty entries included.</summary>
    public static void ValidateObjectListForType<T>(List<EngineObject?> list) =>
        list.RemoveAll(entry => !Alive(entry) || entry is not T);
}
