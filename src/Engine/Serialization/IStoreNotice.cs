namespace Engine;

/// <summary>
/// Callbacks raised before an object's authored fields are read for saving or copying, and after they are filled.
/// </summary>
public interface IStoreNotice
{
    void BeforeStore();

    void AfterLoad();
}
