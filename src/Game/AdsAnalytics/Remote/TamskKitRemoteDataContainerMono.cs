/*
 * Goes straight to OnLoadRemoteData, so a subclass's follow-up work still runs although no value
 * is read, and View and RemoteData start out as default-constructed objects.
 */
namespace Game;

/// <summary>The variant for the publisher's kit, which loads nothing.</summary>
public abstract class TamskKitRemoteDataContainerMono<TView, TData> : TamskRemoteDataContainerMono
    where TView : class, new()
    where TData : class, new()
{
    [Serialized]
    private List<CustomVariableKey> _exposedKeys = [];

    public TView View { get; } = new();

    public TData RemoteData { get; } = new();

    public override void LoadRemoteData() => OnLoadRemoteData();

    public void HandleTamskKitRemotePull() { }
}
