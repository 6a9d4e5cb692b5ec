/*
 * Feeds the hostiles listed in AgentLineOfSightDetectionData into the inherited selection on each
 * update and shows the outcome on the view cone. On entry the base class must fetch TargetingData
 * first, because coloring the cone reads it. After that the cone is recolored only when the
 * current target changes.
 */
namespace Game;

/// <summary>Selects the target among the hostiles in sight, and colors the view cone by whether there is one.</summary>
public class AgentCurrentTargetFieldOfViewSelectionState : BaseCurrentTargetSelectionState
{
    private AgentLineOfSightDetectionData _lineOfSightDetectionData;

    public List<IMainBehaviour> HostileList => _lineOfSightDetectionData.HostileList;

    public VisualFieldOfView? FOV => _lineOfSightDetectionData.Detector;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _lineOfSightDetectionData = Main.GetDataSet<AgentLineOfSightDetectionData>();
        UpdateConeMaterial();
        this.Subscribe(
            TargetingData,
            (d, h) => d.onCurrentTargetChanged += h,
            (d, h) => d.onCurrentTargetChanged -= h,
            (AgentCurrentTargetFieldOfViewSelectionState s, IMainBehaviour _, IMainBehaviour? _, IMainBehaviour? _) =>
                s.UpdateConeMaterial()
        );
        this.OnUpdate(s => s.OnUpdate());
    }

    protected virtual void OnUpdate() => DefaultSelectFromListAndAttacker(HostileList);

    /// <summary>
    /// A last attacker chosen from outside the cone is a target too and colors it as detected.
    /// Without a material or renderer the cone keeps its look.
    /// </summary>
    private void UpdateConeMaterial()
    {
        var sight = _lineOfSightDetectionData;
        var material = TargetingData.CurrentTarget is null ? sight.UndetectedMaterial : sight.DetectedMaterial;
        if (material is not null && FOV?.GetComponent<Renderer>() is { } renderer)
            renderer.SharedMaterial = material;
    }
}
