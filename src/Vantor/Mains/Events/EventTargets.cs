namespace Vantor;

/// <summary>Enumerates the mains that an event field addresses; null means the global table.</summary>
/// <remarks>
/// Targets are resolved lazily, so they reflect changes made by earlier subscribers. A main selected by two flags is
/// visited twice, and a missing one is skipped.
/// </remarks>
internal struct EventTargets(
    OrdynEventAddressType flags,
    IMainBehaviour? self,
    VantAssetRelationStack? stack,
    GenericKey? group
)
{
    /// <summary>The order in which targets are visited.</summary>
    private static readonly OrdynEventAddressType[] Order =
    [
        OrdynEventAddressType.Global,
        OrdynEventAddressType.Context,
        OrdynEventAddressType.ContextUser,
        OrdynEventAddressType.ContextRelative,
        OrdynEventAddressType.ContextUserRelative,
        OrdynEventAddressType.FromGroupFirstMember,
        OrdynEventAddressType.ToAllGroupMembers,
    ];

    private int _next;
    private IMainBehaviour[]? _members;
    private int _nextMember;

    public IMainBehaviour? Current { get; private set; }

    public readonly EventTargets GetEnumerator() => this;

    public bool MoveNext()
    {
        while (_members is null && _next < Order.Length)
        {
            var flag = Order[_next++];
            if ((flags & flag) == 0)
                continue;
            if (flag == OrdynEventAddressType.ToAllGroupMembers)
            {
                _members = Group()?.ToArray() ?? [];
                break;
            }
            Current = Find(flag);
            if (Alive(Current) || flag == OrdynEventAddressType.Global)
                return true;
        }
        while (_nextMember < _members?.Length)
        {
            Current = _members[_nextMember++];
            if (Alive(Current))
                return true;
        }
        return false;
    }

    private readonly IMainBehaviour? Find(OrdynEventAddressType flag) =>
        flag switch
        {
            OrdynEventAddressType.Context => self,
            OrdynEventAddressType.ContextUser => MainAddress.User(self),
            OrdynEventAddressType.ContextRelative => MainAddress.Relative(self, stack),
            OrdynEventAddressType.ContextUserRelative => MainAddress.Relative(MainAddress.User(self), stack),
            OrdynEventAddressType.FromGroupFirstMember => Group()?.FirstOrDefault(),
            _ => null,
        };

    private readonly List<IMainBehaviour>? Group() => Alive(group) ? VMainUtility.GetGlobalList(group.ID) : null;
}
