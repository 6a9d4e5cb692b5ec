namespace Game;

/// <summary>Rotates the camera around a corner while the player is inside the trigger.</summary>
public sealed class RotateCorner : Component, ITriggerStay, IStepTick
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

    private bool _isPlayerInside;
    private bool _isTurning;

    /// <summary>Not the enter and exit, because the mind takes over and leaves hosts that are already inside.</summary>
    public void TriggerStay(Contact contact) => _isPlayerInside |= contact.Other.SceneObject.Tag == "Player";

    public void StepTick()
    {
        if (_isPlayerInside != _isTurning && PlayerFollow.instance is { } follower)
        {
            _isTurning = _isPlayerInside;
            if (_isTurning)
                Turn(follower);
            else
                follower.ToggleRotate();
        }
        _isPlayerInside = false;
    }

    private void Turn(PlayerFollow follower)
    {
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
}
