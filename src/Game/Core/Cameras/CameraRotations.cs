/*
 * A contact tagged "Player" makes the trigger call Turn, which each subclass maps to one direction
 * of the current CameraFollow. That camera ignores the request if it already faces that way or its
 * RotateMode is off.
 */
namespace Game;

/// <summary>Turns the camera when the player enters its trigger.</summary>
public abstract class CameraRotation : Component, ITriggerEnter
{
    public void TriggerEnter(Contact contact)
    {
        if (contact.Other.SceneObject.Tag == "Player" && CameraFollow.instance is { } camera)
            Turn(camera);
    }

    protected abstract void Turn(CameraFollow camera);
}

public sealed class TurnCameraForward : CameraRotation
{
    protected override void Turn(CameraFollow camera) => camera.CameraDirectionForward();
}

public sealed class TurnCameraLeft : CameraRotation
{
    protected override void Turn(CameraFollow camera) => camera.CameraDirectionLeft();
}

public sealed class TurnCameraRight : CameraRotation
{
    protected override void Turn(CameraFollow camera) => camera.CameraDirectionRight();
}
