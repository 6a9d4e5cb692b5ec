namespace Vantor;

/// <summary>A state that detects objects and raises their accepted enters and exits.</summary>
public abstract class EnterExitDetectorState : MonoStateComponent
{
    public abstract event Action<EnterExitDetectedInfo>? onEnter;

    public abstract event Action<EnterExitDetectedInfo>? onExit;

    public abstract List<EnterExitDetectedInfo> DetectedInfoList { get; }
}
