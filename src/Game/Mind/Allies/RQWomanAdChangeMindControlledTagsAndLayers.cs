namespace Game;

/// <summary>Puts the bodies of all allies back on the enemy's side, for good.</summary>
public sealed class RQWomanAdChangeMindControlledTagsAndLayers : MonoStateComponent
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        foreach (var ally in RQMainGroups.Player.GetDataSet<RQPlayerDataSet>().MindControlledList.Elements)
            new TagAndLayer("Enemy", "Enemy").ApplyTo(ally.MovementTransform.SceneObject);
    }
}
