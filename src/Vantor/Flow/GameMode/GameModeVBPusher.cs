namespace Vantor;

/// <summary>Pushes a scene blackboard into a global one when the level is initialized.</summary>
public sealed class GameModeVBPusher : DirezizGameModeBehaviour
{
    [Serialized]
    private VariableBlackboardPusher _pusher;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        _pusher.Push();
        Log.Info("Pushing " + Name);
    }
}
