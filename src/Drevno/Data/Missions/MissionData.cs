using Vantor;

namespace Drevno;

/// <summary>A mission's scene, and a blackboard for its variables.</summary>
public sealed class MissionData : InheritedScriptableVariableBlackboard
{
    [Serialized]
    public int SceneIndex;

    [Serialized, SceneName]
    public string SceneName = "";

    [Serialized]
    public bool HideBanner;
}
