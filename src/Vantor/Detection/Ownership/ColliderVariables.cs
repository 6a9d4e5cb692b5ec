/*
 * Closes the generic keys and list overriders over the collider types, and adds an overrider that
 * turns a serialized list into a hash set.
 */
namespace Vantor;

public sealed class ColliderHandlerCVK : CustomVariableKey<ColliderHandler>;

public sealed class ListColliderHandlerCVK : ListCustomVariableKey<ColliderHandler>;

public sealed class CharacterBodyPartCVK : CustomVariableKey<CharacterBodyPart>;

public sealed class ListCharacterBodyPartCVK : ListCustomVariableKey<CharacterBodyPart>;

public sealed class ColliderHandlerVBOList : VarListVBO<ColliderHandlerCVK, ColliderHandler>;

public sealed class ColliderVBOList : VarListVBO<ColliderCVK, Collider>;

/// <summary>Installs a new set of the listed colliders.</summary>
public sealed class HashSetColliderVBO : ValueOverrider
{
    /// <summary>Informational only; the set is always installed.</summary>
    [Serialized]
    private bool _runtimeSetValue;

    [Serialized]
    private HashSetColliderCVK? _key;

    [Serialized]
    private List<Collider> _value = [];

    public bool RuntimeSetValue => _runtimeSetValue;

    protected override CustomVariableKey? Key => _key;

    /// <summary>
    /// Builds a separate set on each read, so changes to an installed set don't reach the
    /// serialized list. A collider listed twice appears once.
    /// </summary>
    protected override object Value => _value.ToHashSet();
}
