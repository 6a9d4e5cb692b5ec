namespace Game;

/// <summary>Reports the mains that enter its trigger. An empty list accepts everything.</summary>
public sealed class MainTriggerDetector : DirezizGameModeBehaviour, ITriggerEnter
{
    /// <summary>Engine tags of the entering collider.</summary>
    [Serialized, TagName]
    private List<string> _allowedColliderTags = [];

    [Serialized]
    private List<GenericKey> _allowedMainArchetypes = [];

    /// <summary>The main needs one of them.</summary>
    [Serialized]
    private List<GenericKey> _allowedMainTags = [];

    /// <summary>Raised once for each entering collider.</summary>
    public event Action<IMainBehaviour>? onTriggerEnterMain;

    public void TriggerEnter(Contact contact)
    {
        if (
            (_allowedColliderTags.Count == 0 || _allowedColliderTags.Contains(contact.Other.SceneObject.Tag))
            && contact.Other.GetFinalPointedColliderOwner(out var owner, out _)
            && (_allowedMainArchetypes.Count == 0 || _allowedMainArchetypes.ContainsID(owner.ArchetypeID))
            && (_allowedMainTags.Count == 0 || owner.HasAnyTag(_allowedMainTags))
        )
            onTriggerEnterMain?.Invoke(owner);
    }
}
