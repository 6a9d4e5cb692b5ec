namespace Game;

/// <summary>The two tentacles that a character wears; empty until they are first equipped.</summary>
public sealed class TentacleAbilityUserDataSet : MBDataSet
{
    public Tail? TentacleLeftAnimator { get; set; }

    public Tail? TentacleRightAnimator { get; set; }

    /// <summary>Where the left tip rests.</summary>
    public Transform? LeftTentacleFirstPos { get; set; }

    public Transform? RightTentacleFirstPos { get; set; }

    /// <summary>What the left tip follows.</summary>
    public Transform? LeftHeadTarget { get; set; }

    public Transform? RightHeadTarget { get; set; }
}
