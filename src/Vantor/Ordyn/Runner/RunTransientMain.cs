namespace Vantor;

/// <summary>Runs another main, without a runner, for as long as the state is entered.</summary>
public sealed class RunTransientMain : MonoStateComponent
{
    /// <summary>A template, or a scene object that is used directly.</summary>
    [Serialized]
    private SceneObject? _mainContainer;

    /// <summary>The key under which the state's main records the other one.</summary>
    [Serialized]
    private RelationKey? _relation;

    private IMainBehaviour? _runningMain;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (!Alive(_mainContainer))
            return;
        var instance = _mainContainer.IsTemplate ? GOPool!.Retrieve(_mainContainer)! : _mainContainer;
        var transient = _runningMain = instance.GetComponent<IMainBehaviour>()!;
        transient.InitializeIfNot();
        if (Alive(_relation))
            Main.GetDataSet<VantRelationDataSet>().TryAddRelation(_relation, transient);
        transient.ConfiguredUpdateHandler = Main.ConfiguredUpdateHandler;
        transient.GetDataSet<VantMainUsedMainDataSet>().BeginUse(Main);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        (var transient, _runningMain) = (_runningMain, null);
        if (!Alive(transient))
            return;
        if (Alive(_relation))
            Main.GetDataSet<VantRelationDataSet>().TryRemoveRelative(transient);
        // A main that stopped by itself may have returned to its pool and now belong to another user.
        if (transient.GetDataSet<VantMainUsedMainDataSet>().User == Main)
            transient.StopIfNot();
    }
}
