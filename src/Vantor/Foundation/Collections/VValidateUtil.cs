namespace Vantor;

public static class VValidateUtil
{
    /// <summary>Removes null and destroyed entries and entries of another type.</summary>
    public static void ValidateObjectListForType<T>(List<EngineObject?> list) =>
        list.RemoveAll(entry => !Alive(entry) || entry is not T);
}
