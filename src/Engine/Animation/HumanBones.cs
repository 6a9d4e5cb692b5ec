/*
 * Holds the names that identify a humanoid's bones, each equal to its own identifier through
 * nameof. Renaming a constant therefore also changes the object name that it stands for, and
 * models whose objects keep the old name no longer match it.
 */
namespace Engine;

/// <summary>The object names by which a humanoid's bones are found.</summary>
public static class HumanBones
{
    /// <summary>
    /// As constants, the values are copied into the assemblies that use them, so those must be
    /// rebuilt after a change here.
    /// </summary>
    public const string Hips = nameof(Hips);
    public const string Spine = nameof(Spine);
    public const string Chest = nameof(Chest);
    public const string UpperChest = nameof(UpperChest);
    public const string Neck = nameof(Neck);
    public const string Head = nameof(Head);
    public const string LeftShoulder = nameof(LeftShoulder);
    public const string LeftUpperArm = nameof(LeftUpperArm);
    public const string LeftLowerArm = nameof(LeftLowerArm);
    public const string LeftHand = nameof(LeftHand);
    public const string LeftUpperLeg = nameof(LeftUpperLeg);
    public const string LeftLowerLeg = nameof(LeftLowerLeg);
    public const string LeftFoot = nameof(LeftFoot);
    public const string RightShoulder = nameof(RightShoulder);
    public const string RightUpperArm = nameof(RightUpperArm);
    public const string RightLowerArm = nameof(RightLowerArm);
    public const string RightHand = nameof(RightHand);
    public const string RightUpperLeg = nameof(RightUpperLeg);
    public const string RightLowerLeg = nameof(RightLowerLeg);
    public const string RightFoot = nameof(RightFoot);
}
