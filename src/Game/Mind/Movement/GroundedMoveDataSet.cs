namespace Game;

/// <summary>A character's locomotion animation, blended by speed.</summary>
public sealed class GroundedMoveDataSet : MBDataSet
{
    [Serialized]
    private ClipsterPlayDataSetup? _groundedAnimPlaySetup;

    /// <summary>Null for a character without a locomotion animation.</summary>
    public ClipsterPlayData? GroundedMovementAnimPlay { get; private set; }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        if (Alive(_groundedAnimPlaySetup))
            GroundedMovementAnimPlay = _groundedAnimPlaySetup.CreatePlayDataInstance();
    }
}
