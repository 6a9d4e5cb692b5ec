namespace Vantor;

/// <summary>Counts contacts by owner and detector, so that an owner enters with its first contact and exits with its last.</summary>
public sealed class OwnerContacts<TOwner, TDetector, TContact>
    : Dictionary<TOwner, Dictionary<TDetector, List<TContact>>>
    where TOwner : notnull
    where TDetector : notnull
{
    public bool HasContact(TOwner owner, TDetector detector, TContact contact) =>
        TryGetValue(owner, out var detectors)
        && detectors.TryGetValue(detector, out var contacts)
        && contacts.Contains(contact);

    /// <summary>True for the owner's first contact.</summary>
    public bool AddContact(TOwner owner, TDetector detector, TContact contact)
    {
        var isFirst = !TryGetValue(owner, out var detectors);
        detectors ??= this[owner] = [];
        if (!detectors.TryGetValue(detector, out var contacts))
            detectors[detector] = contacts = [];
        contacts.Add(contact);
        return isFirst;
    }

    /// <summary>True when it was the owner's last contact.</summary>
    public bool RemoveContact(TOwner owner, TDetector detector, TContact contact)
    {
        if (!TryGetValue(owner, out var detectors) || !detectors.TryGetValue(detector, out var contacts))
            return false;
        contacts.Remove(contact);
        if (contacts.Count == 0)
            detectors.Remove(detector);
        return detectors.Count == 0 && Remove(owner);
    }
}
