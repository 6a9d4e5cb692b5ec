namespace Game;

/// <summary>Opens a gate when one of the enemies that it waits for is taken over.</summary>
public sealed class EnemyOccupyGateConditionState : MonoStateComponent
{
    [Serialized]
    private GenericKey _occupyTag;

    /// <summary>Stops the gate's main once it has opened.</summary>
    [Serialized]
    private bool _doOnce;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        foreach (var enemy in Main.GetDataSet<EnemyWaitingGateDataSet>().EnemyMains)
            this.Subscribe(
                enemy,
                (m, h) => m.onTagAdded += h,
                (m, h) => m.onTagAdded -= h,
                (EnemyOccupyGateConditionState s, IMainBehaviour _, string tag) => s.OpenOn(tag)
            );
    }

    private void OpenOn(string tag)
    {
        if (tag != _occupyTag.ID)
            return;
        Main.GetDataSet<EnemyWaitingGateDataSet>().Animator.SetTrigger("OpenDoor");
        if (_doOnce)
            Main.StopIfNot();
    }
}
