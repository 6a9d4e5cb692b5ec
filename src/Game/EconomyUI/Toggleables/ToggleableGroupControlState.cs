/*
 * Starts the members of a group and replaces the open one with another on request. Requests arrive
 * as events on the state's own main; Switch turns them into commands raised on the members. The
 * members answer through their ToggleableDataSet events, and those handlers keep the roles in
 * ToggleableGroupDataSet: Opening, Opened, Closing and PreviousMain. If the new member has to
 * wait, it is stored there, and OnClosed opens it when the open member has closed. Immediate
 * transitions run these handlers inside the command, so roles are written before a command that
 * could depend on them.
 */
namespace Game;

/// <summary>Runs the members of a toggleable group, and opens and closes them on request.</summary>
public sealed class ToggleableGroupControlState : MonoStateComponent
{
    [Serialized]
    private OrdynEventField _openPrevious = new();

    [Serialized]
    private OrdynEventField<ToggleableRequestArgs> _openRequest = new();

    [Serialized]
    private OrdynEventField<ToggleableRequestArgs> _openImmediateRequest = new();

    [Serialized]
    private OrdynEventField _closeRequest = new();

    [Serialized]
    private OrdynEventField _closeImmediateRequest = new();

    /// <summary>
    /// This and the next event are raised on a member; the state subscribes to the ones above on its own main.
    /// </summary>
    [Serialized]
    private OrdynEventField _openCommand = new();

    [Serialized]
    private OrdynEventField _closeCommand = new();

    [Serialized]
    private VantDataSetGetter<OrdynDictionaryDataSet<string, List<IMainBehaviour>>> _groupDictionary = new();

    [Serialized]
    private VantDataSetGetter<ToggleableGroupDataSet> _groupData = new();

    /// <summary>
    /// One getter serves all members, so the methods use what GetDataSet returns and not its Data
    /// property, which belongs to no fixed member.
    /// </summary>
    [Serialized]
    private VantDataSetGetter<ToggleableDataSet> _toggleableData = new();

    public OrdynDictionaryDataSet<string, List<IMainBehaviour>> GroupDictionary => _groupDictionary.Data;

    public ToggleableGroupDataSet GroupData => _groupData.Data;

    public void OpenPanel(IMainBehaviour member) => _openCommand.Raise(member);

    public void ClosePanel(IMainBehaviour member) => _closeCommand.Raise(member);

    public void OpenPanelImmediate(IMainBehaviour member)
    {
        // The mode is swapped only around the command. This works because an immediate opening
        // runs to its end inside the raise; the member's own mode is then put back for later
        // openings.
        var data = _toggleableData.GetDataSet(member);
        (var mode, data.OpeningMode) = (data.OpeningMode, ToggleableProcessMode.Immediate);
        OpenPanel(member);
        data.OpeningMode = mode;
    }

    public void ClosePanelImmediate(IMainBehaviour member)
    {
        var data = _toggleableData.GetDataSet(member);
        // A member that is closing already ignores the command.
        if (data.IsClosing)
        {
            // This raises onClosed, so OnClosed runs before the method returns and may open a
            // waiting member.
            data.EndTransition();
            return;
        }
        (var mode, data.ClosingMode) = (data.ClosingMode, ToggleableProcessMode.Immediate);
        ClosePanel(member);
        data.ClosingMode = mode;
    }

    public void TestRequestOpen(SceneObject template) => RequestOpen(template.PoolID());

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _groupDictionary.GetDataSet(Main);
        var group = _groupData.GetDataSet(Main);
        this.Subscribe(
            group,
            (g, h) => g.onAddedToggleable += h,
            (g, h) => g.onAddedToggleable -= h,
            (ToggleableGroupControlState s, SceneObject added) => s.StartMember(added)
        );
        this.Subscribe(
            group,
            (g, h) => g.onRemoveToggleable += h,
            (g, h) => g.onRemoveToggleable -= h,
            (ToggleableGroupControlState s, SceneObject removed) => s.StopMember(removed)
        );
        group.WaitingForOpening = group.WaitingForImmediateOpening = null;
        for (var i = 0; i < group.Toggleables.Count; i++)
        {
            // Without OpenFirstMemberAtEnter the members are started but keep the status they
            // have.
            if (StartMember(group.Toggleables[i]) is not { } member || !group.OpenFirstMemberAtEnter)
                continue;
            if (i == 0)
            {
                // Opened is set by hand, because a member that is already open ignores the command
                // and raises no event. It also makes a member that is still opening count as the
                // open one. Only index 0 is opened: if it yields no main, no other member takes
                // its place.
                OpenPanel(member);
                group.Opened = member;
            }
            else
            {
                // Closes members whose initial status is opened; closed ones ignore the command.
                ClosePanelImmediate(member);
            }
        }
        // Subscribed last, so requests are handled only once the members have been started.
        this.Subscribe(_openPrevious, (s, _) => s.OnOpenPrevious());
        this.Subscribe(_openRequest, (s, _, request) => s.OnOpen(request));
        this.Subscribe(_openImmediateRequest, (s, _, request) => s.OnOpenImmediate(request));
        this.Subscribe(_closeRequest, (s, _) => s.OnClose());
        this.Subscribe(_closeImmediateRequest, (s, _) => s.OnCloseImmediate());
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        GroupData.Toggleables.ForEach(StopMember);
    }

    /// <summary>
    /// The dictionary maps a pool ID to a list of mains, of which the first is used. An unknown ID
    /// or an empty list gives null.
    /// </summary>
    private IMainBehaviour? Find(string id) => GroupDictionary.Dictionary.GetValueOrDefault(id)?.FirstOrDefault();

    private IMainBehaviour? FindRequested(string id)
    {
        var member = Find(id);
        if (member is null)
            Log.Warning($"{Name} has no member {id}", this);
        return member;
    }

    private IMainBehaviour? StartMember(SceneObject template)
    {
        if (Main.StartUsedMain(template) is not { } member)
            return null;
        var data = _toggleableData.GetDataSet(member);
        data.onBeginOpening += OnBeginOpening;
        data.onOpened += OnOpened;
        data.onBeginClosing += OnBeginClosing;
        data.onClosed += OnClosed;
        return member;
    }

    private void StopMember(SceneObject template)
    {
        if (Find(template.PoolID()) is not { IsBeingDestroyed: false } member)
            return;
        var data = _toggleableData.GetDataSet(member);
        // The handlers go before the main is cancelled, so nothing the member raises while
        // stopping can bring back the roles that Forget clears.
        data.onBeginOpening -= OnBeginOpening;
        data.onOpened -= OnOpened;
        data.onBeginClosing -= OnBeginClosing;
        data.onClosed -= OnClosed;
        GroupData.Forget(member);
        Main.CancelUsedMainByPrefab(template);
    }

    private void OnBeginOpening(ToggleableDataSet data) => GroupData.Opening = data.Main;

    private void OnOpened(ToggleableDataSet data)
    {
        if (GroupData.Opening == data.Main)
            GroupData.Opening = null;
        GroupData.Opened = data.Main;
    }

    private void OnBeginClosing(ToggleableDataSet data)
    {
        // A member reversed while opening no longer counts as opening. Opened is left alone until
        // OnClosed, so a closing member can hold both roles.
        if (GroupData.Opening == data.Main)
            GroupData.Opening = null;
        GroupData.Closing = data.Main;
    }

    private void OnClosed(ToggleableDataSet data)
    {
        var group = GroupData;
        group.PreviousMain = data.Main;
        if (group.Closing == data.Main)
            group.Closing = null;
        // When a member is replaced without waiting, the new one may be Opened already. The late
        // end of the old one must then neither clear that role nor release a waiting member.
        if (group.Opened != data.Main)
            return;
        var (waiting, waitingImmediate) = (group.WaitingForOpening, group.WaitingForImmediateOpening);
        // Cleared before the commands, because a member that opens at once sets Opened inside the
        // call, and clearing it afterwards would lose it. Switch fills at most one waiting slot,
        // so at most one command follows.
        group.Opened = group.WaitingForOpening = group.WaitingForImmediateOpening = null;
        if (waiting is not null)
            OpenPanel(waiting);
        if (waitingImmediate is not null)
            OpenPanelImmediate(waitingImmediate);
    }

    private void OnOpen(ToggleableRequestArgs request)
    {
        if (FindRequested(request.MainID) is not { } member)
            return;
        var group = GroupData;
        // Tested first, because a closing member still counts as the open one.
        if (member == group.Closing)
        {
            // Suppose A is closing, B waits, and A is requested again. Finishing A's closing runs
            // OnClosed, which would open B if it were still waiting. With the slots empty, A ends
            // up closed and is opened again below.
            group.WaitingForOpening = group.WaitingForImmediateOpening = null;
            ClosePanelImmediate(member);
        }
        if (member != group.Opening && member != group.Opened)
            Switch(member, request.OtherHandling, isImmediate: false);
    }

    /// <summary>
    /// Unlike OnOpen, this also ignores a request for a member that is still closing.
    /// </summary>
    private void OnOpenImmediate(ToggleableRequestArgs request)
    {
        var group = GroupData;
        if (
            FindRequested(request.MainID) is { } member
            && member != group.Opening
            && member != group.Opened
            && member != group.Closing
        )
            Switch(member, request.OtherHandling, isImmediate: true);
    }

    private void Switch(IMainBehaviour member, OtherToggleableGroupHandling handling, bool isImmediate)
    {
        var group = GroupData;
        group.WaitingForOpening = group.WaitingForImmediateOpening = null;
        // A member that is still opening is replaced like an open one.
        group.Opened = group.Opening ?? group.Opened;
        // Read first: a member that opens at once becomes the open one.
        var old = group.Opened;
        // With nothing open there is nothing to wait for, so the flag is ignored and the member
        // opens now.
        var waits = old is not null && handling.HasFlag(OtherToggleableGroupHandling.WaitForOtherDisappear);
        if (waits && isImmediate)
            group.WaitingForImmediateOpening = member;
        else if (waits)
            group.WaitingForOpening = member;
        else if (isImmediate)
            OpenPanelImmediate(member);
        else
            OpenPanel(member);
        // Comes after the waiting slot is filled: an immediate close runs OnClosed inside this
        // call, and that is what opens the waiting member.
        Close(old, handling.HasFlag(OtherToggleableGroupHandling.OtherClosesImmediately));
    }

    private void Close(IMainBehaviour? member, bool isImmediate)
    {
        if (member is null)
            return;
        if (isImmediate)
            ClosePanelImmediate(member);
        else
            ClosePanel(member);
    }

    private void OnClose() => Close(GroupData.Opened, isImmediate: false);

    private void OnCloseImmediate() => Close(GroupData.Opened, isImmediate: true);

    /// <summary>
    /// Closing A to show B makes A the previous member, so repeated requests alternate between the
    /// two. Nothing happens until a member has closed.
    /// </summary>
    private void OnOpenPrevious()
    {
        if (GroupData.PreviousMain is { } previous)
            RequestOpen(previous.Transform.SceneObject.PoolID());
    }

    /// <summary>
    /// Goes through the event instead of calling OnOpen, so other listeners on this main see the
    /// request too.
    /// </summary>
    private void RequestOpen(string id) =>
        _openRequest.Raise(Main, new(id, OtherToggleableGroupHandling.WaitForOtherDisappear));
}
