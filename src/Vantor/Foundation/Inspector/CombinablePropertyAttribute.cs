using System.Reflection;

namespace Vantor;

/// <summary>
/// Base of inspector attributes that can be combined on one field. They only carry data for editor tools.
/// </summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public abstract class CombinablePropertyAttribute : Attribute
{
    private bool _isInitialized;
    private FieldInfo? _fieldInfo;
    private EngineObject[]? _targets;

    public FieldInfo? fieldInfo
    {
        get => Checked(_fieldInfo);
        set => _fieldInfo = value;
    }

    public EngineObject[]? targets
    {
        get => Checked(_targets);
        set => _targets = value;
    }

    /// <summary>Binds the attribute to its field and to the objects being edited.</summary>
    public void Init(FieldInfo field, EngineObject[] edited) =>
        (_fieldInfo, _targets, _isInitialized) = (field, edited, true);

    private T Checked<T>(T value)
    {
        if (!_isInitialized)
            Log.Error("CombinablePropertyAttribute needed fieldInfo but was not initialized. Did you call Init()?");
        return value;
    }
}
