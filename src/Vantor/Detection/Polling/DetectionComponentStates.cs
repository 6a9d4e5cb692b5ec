namespace Vantor;

/// <summary>Runs a polling detector and mirrors its masters into a list, which keeps its content after the state exits.</summary>
public abstract class DetectionListState<TKey, TAbstract, TConcrete> : MonoStateComponent
    where TKey : SignalingListCustomVariableKey<TAbstract, TConcrete>
{
    [Serialized]
    private VarField<DetectionComponentCVK, DetectionComponent> _detectionComponent = new();

    [Serialized]
    private VarField<TKey, SignalingList<TAbstract, TConcrete>> _detectedList = new();

    protected abstract TAbstract EntryOf(DetectionArgs args);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _detectedList.Get(VariableBlackboard);
        _detectionComponent.Get(VariableBlackboard);
        _detectionComponent.Value.BeginIfNot();
        this.SubscribeMasters(
            _detectionComponent.Value,
            (s, args) => s.OnMasterEnter(args),
            (s, args) => s.OnMasterExit(args)
        );
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _detectionComponent.Value.StopIfNot();
    }

    private void OnMasterEnter(DetectionArgs args)
    {
        if (!_detectedList.Value.Contains(EntryOf(args)))
            _detectedList.Value.Add(EntryOf(args));
    }

    /// <summary>Each collider of a main can be a master of its own.</summary>
    private void OnMasterExit(DetectionArgs args)
    {
        if (_detectedList.Value.Contains(EntryOf(args)))
            _detectedList.Value.Remove(EntryOf(args));
    }
}

/// <summary>A detection without a main is listed as null.</summary>
public sealed class DetectionComponentState
    : DetectionListState<SignalingListIMainBehaviourCVK, IMainBehaviour, MainBehaviour>
{
    protected override IMainBehaviour EntryOf(DetectionArgs args) => args.OtherMain!;
}

public sealed class DetectionComponentSceneObjectState
    : DetectionListState<SignalingListSceneObjectCVK, SceneObject, SceneObject>
{
    protected override SceneObject EntryOf(DetectionArgs args) => args.OtherSceneObject;
}
