/*
 * Installs authored variables into a blackboard: each class holds serialized create-fields for one
 * key type and hands them the blackboard when ApplyOverrides is called. The result of
 * InstallVariableTo is ignored, so callers do not learn whether a variable was installed.
 */
namespace Vantor;

public sealed class SceneObjectVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<SceneObjectCVK, SceneObject> _sceneObject = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) =>
        _sceneObject.InstallVariableTo(blackboard);
}

public sealed class DateTimeVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<DateTimeCVK, DateTime> _dateTime = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) => _dateTime.InstallVariableTo(blackboard);
}

public sealed class ListIntVBO : VariableBlackboardOverrider
{
    /// <summary>
    /// The list is handed over without copying, so items added through the variable also appear in
    /// this field's initial value.
    /// </summary>
    [Serialized]
    private VariableCreateField<ListintCVK, List<int>> _intList = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) => _intList.InstallVariableTo(blackboard);
}

public sealed class ListstringVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<ListstringCVK, List<string>> _stringList = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) => _stringList.InstallVariableTo(blackboard);
}

public sealed class SceneObjectListVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateFieldIList<IListSceneObjectCVK, SceneObject> _list = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard) => _list.InstallVariableTo(blackboard);
}

public sealed class QuaternionVBOList : VariableBlackboardOverrider
{
    [Serialized]
    private List<VariableCreateField<QuaternionCVK, Quaternion>> _variables = [];

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        // Entries install in list order. If two share a key, the later one takes effect only when
        // its own CanOverrideWhenExists option is set.
        foreach (var field in _variables)
            field.InstallVariableTo(blackboard);
    }
}
