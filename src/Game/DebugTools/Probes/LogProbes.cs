/*
 * Small independent probes that log a collision, a main's ID, the player group's name or the
 * result of a returning event.
 */
namespace Game;

// Components that only write a log line, for experiments in a scene.

public sealed class RQCollisionTest : Component, ICollisionEnter
{
    public void CollisionEnter(Contact contact) => Log.Info("CollidedWith");
}

public sealed class TagTestState : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Without the ID component the line ends after the prefix.
        Log.Info("MainIDis : " + Main.Transform.GetComponent<SceneBehaviourID>()?.ID);
    }
}

public sealed class TestMBGroups : Component
{
    public void Test() => Log.Info(RQMainGroups.Player?.Name ?? "");
}

public sealed class OrdynEventTesting : Component
{
    [Serialized]
    private OrdynReturnEventField<string, float> _floatEvent = new();

    /// <summary>
    /// Logs the value that the event returns for this ID.
    /// </summary>
    public void Raise(string id) => Log.Info(_floatEvent.Raise(null, id).ToString());
}
