namespace Vantor;

/// <summary>The tables that an event field means, one after the other; none stands for the global one.</summary>
/// <remarks>
/// Each is looked up when the walk reaches it, so it sees what earlier subscribers changed. A main that two flags select
/// comes twice; one that can't be found is left out.
/// </remarks>
internal struct EventTargets(
    OrdynEventAddressType flags,
    IMainBehaviour? self,
    VantAssetRelationStack? stack,
    GenericKey? group
)
{
    /// <summary>In the order in which they are served.</summary>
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
