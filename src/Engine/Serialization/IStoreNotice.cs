namespace Engine;

/// <summary>Told before its authored fields are read for storing or copying, and after they have been filled.</summary>
public interface IStoreNotice
{
    void BeforeStore();

    void AfterLoad();
}
