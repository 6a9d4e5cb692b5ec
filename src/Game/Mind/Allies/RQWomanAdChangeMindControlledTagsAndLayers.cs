namespace Game;

/// <summary>Permanently moves all allies back to the enemy tag and layer.</summary>
public sealed class RQWomanAdChangeMindControlledTagsAndLayers : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        foreach (var ally in RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().MindControlledList.Elements)
            new TagAndLayer("Enemy", "Enemy").ApplyTo(ally.MovementTransform.SceneObject);
    }
}
