namespace Vantor;

/// <summary>An update group configuration that several handlers can share.</summary>
public sealed class UpdateHandlerConfig : DataAsset
{
    /// <summary>Group keys in execution order, as in the two lists below.</summary>
    [Serialized]
    private List<GenericKey> _updateConfiguration = [];

    [Serialized]
    private List<GenericKey> _fixedUpdateConfiguration = [];

    [Serialized]
    private List<GenericKey> _lateUpdateConfiguration = [];

    public List<GenericKey> UpdateConfiguration => _updateConfiguration;

    public List<GenericKey> FixedUpdateConfiguration => _fixedUpdateConfiguration;

    public List<GenericKey> LateUpdateConfiguration => _lateUpdateConfiguration;

    public void Set(List<GenericKey> update, List<GenericKey> fixedUpdate, List<GenericKey> lateUpdate) =>
        (_updateConfiguration, _fixedUpdateConfiguration, _lateUpdateConfiguration) = (update, fixedUpdate, lateUpdate);
}
