namespace Engine;

/// <summary>The bones of a character with two arms and two legs.</summary>
public sealed class BipedReferences
{
    /// <summary>At ground level, facing the character's forward direction.</summary>
    [Serialized]
    public Transform Root;

    [Serialized]
    public Transform Pelvis;

    [Serialized]
    public List<Transform> Spine = [];

    [Serialized]
    public Transform? Head;

    [Serialized]
    public Limb LeftArm;

    [Serialized]
    public Limb RightArm;

    [Serialized]
    public Limb LeftLeg;

    [Serialized]
    public Limb RightLeg;
}
