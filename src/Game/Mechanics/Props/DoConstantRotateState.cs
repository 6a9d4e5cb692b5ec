namespace Game;

/// <summary>Turns an object about its own up axis while the state is entered.</summary>
public sealed class DoConstantRotateState : MonoStateComponent
{
    [Serialized]
    private SceneObject MoveObject;

    /// <summary>Degrees a second.</summary>
    [Serialized]
    private float RotateSpeed;

    private readonly Action _turn;

    public DoConstantRotateState() => _turn = Turn;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        RegisterUpdate(UpdateMode.Update, _turn);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        UnregisterUpdate(UpdateMode.Update, _turn);
    }

    private void Turn() => MoveObject.Transform.Rotate(new Vector3(0, RotateSpeed * Time.Delta, 0));
}
