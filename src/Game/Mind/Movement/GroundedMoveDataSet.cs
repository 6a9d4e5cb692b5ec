namespace Game;

/// <summary>How a character walks and runs: an animation mixed by its speed.</summary>
public sealed class GroundedMoveDataSet : MBDataSet
{
    [Serialized]
    private ClipsterPlayDataSetup? _groundedAnimPlaySetup;

    /// <summary>Missing for what has no legs.</summary>
    public ClipsterPlayData? GroundedMovementAnimPlay { get; private set; }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        if (Alive(_groundedAnimPlaySetup))
            GroundedMovementAnimPlay = _groundedAnimPlaySetup.CreatePlayDataInstance();
    }
}
