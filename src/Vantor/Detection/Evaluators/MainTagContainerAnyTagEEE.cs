namespace Vantor;

/// <summary>Accepts objects whose tag container has one of the tags.</summary>
public sealed class MainTagContainerAnyTagEEE : EnterExitEvaluator
{
    [Serialized]
    private StringListSet _allowedTags = new();

    public override bool EvaluateEnter(EnterExitDetectedInfo info) =>
        info.DetectedTagContainer?.HasAnyTag(_allowedTags.List) == true;

    public override bool EvaluateExit(EnterExitDetectedInfo info) => EvaluateEnter(info);
}
