namespace Game;

/// <summary>Rotates the camera around a corner while the player is inside the trigger.</summary>
public sealed class RotateCorner : Component, ITriggerEnter, ITriggerExit
{
    /// <summary>The center of the rotation.</summary>
    [Serialized]
    private SceneObject? Pivot;

    /// <summary>The corner's direction; of these four flags, the last one set wins.</summary>
    [Serialized]
    private bool ToRight;

    [Serialized]
    private bool ToLeft;

    [Serialized]
    private bool LeftToFront;

    [Serialized]
    private bool RightToFront;

    public void TriggerEnter(Contact contact)
    {
        if (Follower(contact) is not { } follower)
            return;
        if (ToRight)
            follower.SetToRight();
        if (ToLeft)
            follower.SetToLeft();
        if (LeftToFront)
            follower.SetToLeftForward();
        if (RightToFront)
            follower.SetToRightForward();
        follower.ToggleRotate();
        follower.Pivot = Pivot;
        Log.Info("ToggleRot", this);
    }

    public void TriggerExit(Contact contact) => Follower(contact)?.ToggleRotate();

    private static PlayerFollow? Follower(Contact contact) =>
        contact.Other.SceneObject.Tag == "Player" ? PlayerFollow.instance : null;
}
