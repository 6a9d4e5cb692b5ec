namespace Game;

/// <summary>Rotates an object about its own up axis while the state is entered.</summary>
public sealed class DoConstantRotateState : SteppingState
{
    [Serialized]
    private SceneObject MoveObject;

    /// <summary>Degrees per second.</summary>
    [Serialized]
    private float RotateSpeed;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        StartSteps(UpdateMode.Update);
    }

    protected override void Step() => MoveObject.Transform.Rotate(new Vector3(0, RotateSpeed * Time.Delta, 0));
}
