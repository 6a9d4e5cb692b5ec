/*
 * Adds a second way to register to the base listener: joining a group of an update handler by key.
 * A non-null _updateHandler records that the group route was taken, and Leave uses it to choose
 * how to unsubscribe. Both routes share one mark, so only one can be active at a time.
 */
namespace Vantor;

/// <summary>Subscribes to frame updates, either directly or through a named update group.</summary>
public sealed class UpdateListener : TickListener<IUpdateBehaviour>
{
    private IConfiguredUpdateBehaviour? _updateHandler;
    private string _registeredUpdateID = "";

    private IConfiguredUpdateBehaviour? _defaultUpdateHandler;
    private string _defaultUpdateName = "";
    private GenericKey? _defaultUpdateKey;

    /// <summary>Stores the group used by <see cref="RegisterTryDefaults"/>.</summary>
    public void SetDefault(IConfiguredUpdateBehaviour? updateHandler, string updateName, GenericKey? key) =>
        (_defaultUpdateHandler, _defaultUpdateName, _defaultUpdateKey) = (updateHandler, updateName, key);

    public void RegisterTryDefaults() => RegisterTry(_defaultUpdateHandler, _defaultUpdateName, _defaultUpdateKey);

    public void RegisterTry(IConfiguredUpdateBehaviour? updateHandler, string updateName, GenericKey? key)
    {
        // TryMark comes last because it changes state: marking before a missing key is noticed
        // would leave the listener registered with no subscription and block later attempts.
        if (!Alive(updateHandler) || !Alive(key) || !TryMark())
            return;
        _updateHandler = updateHandler;
        _registeredUpdateID = key.ID;
        updateHandler.RegisterConfiguredUpdate(_registeredUpdateID, new UpdateArgs(updateName), Relay);
    }

    protected override void Subscribe(IUpdateBehaviour source) => source.onUpdate += Relay;

    protected override void Unsubscribe(IUpdateBehaviour source) => source.onUpdate -= Relay;

    protected override void Leave()
    {
        if (_updateHandler is null)
        {
            base.Leave();
            return;
        }
        // Uses the ID saved at registration, since SetDefault may have stored another key in the
        // meantime.
        _updateHandler.UnregisterConfiguredUpdate(_registeredUpdateID, Relay);
        // If this stayed set, a later direct registration would be undone through the old handler.
        _updateHandler = null;
    }
}
