namespace Game;

/// <summary>Lists the hostiles inside the character's trigger volume, which is active only while this state runs.</summary>
public sealed class AgentProximityDetectionState : MonoStateComponent
{
    private AgentProximityHostileDetectionData _proximityData;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _proximityData = Main.GetDataSet<AgentProximityHostileDetectionData>();
        // Exit events were missed while the trigger was off; it raises enter again for everything still inside.
        _proximityData.ForgetAllColliders();
        _proximityData.TriggerDetector?.SceneObject.SetActive(true);
        this.SubscribeColliders(
            _proximityData.TriggerDetector,
            (s, collider) => s._proximityData.AddCollider(collider),
            (s, collider) => s._proximityData.RemoveCollider(collider)
        );
        this.OnUpdate(s => s._proximityData.ForgetDisabledColliders());
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _proximityData.TriggerDetector?.SceneObject.SetActive(false);
    }
}
