namespace Game;

/// <summary>Makes the user stand still, or turns it into a ragdoll.</summary>
public sealed class DoNothingDisableState : GenericDisableState
{
    /// <summary>The character is a ragdoll while it is disabled.</summary>
    [Serialized]
    private bool _ragdoll;

    protected override void OnDisableBegin()
    {
        User.GetDataSet<OrdynMovementDataSet>().Rigidbody.Velocity = Vector3.Zero;
        switch (Character.Clipster.Layers[0].Current)
        {
            case MixerState<float> mixer:
                mixer.Parameter = 0;
                break;
            case MixerState<Vector2> mixer:
                mixer.Parameter = Vector2.Zero;
                break;
        }
        if (_ragdoll)
            User.SetRagdoll(true);
    }

    protected override void OnDisableEnd()
    {
        if (_ragdoll && !User.SceneObject.IsDestroyPending)
            User.SetRagdoll(false);
    }
}
