namespace Vantor;

/// <summary>Fires moments as an animation passes them, once per cycle.</summary>
internal sealed class MomentTimeline(
    List<AnimPlayMoment> moments,
    List<MomentWindow> windows,
    List<MomentWindowGroup> groups
)
{
    /// <summary>Slightly above 1, so that an animation resting at its end does not count as wrapped.</summary>
    private const double Cycle = 1.0001;

    private double _previousTime;
    private int _pass;

    public Dictionary<string, AnimPlayMoment> Moments { get; } = moments.ToDictionary(moment => moment.MomentID);

    public Dictionary<string, MomentWindow> Windows { get; } = windows.ToDictionary(window => window.WindowID);

    public Dictionary<string, MomentWindowGroup> Groups { get; } = groups.ToDictionary(group => group.GroupID);

    public static double WrappedTime(ClipsterPlayData playData) => (playData.PrimeState?.NormalizedTime ?? 0) % Cycle;

    /// <summary>Reports windows whose moments don't exist, without which the animation can't begin.</summary>
    public static IEnumerable<ContentError> Validate(List<AnimPlayMoment> moments, List<MomentWindow> windows) =>
        from window in windows
        from end in new[] { ("_startMomentID", window.StartMomentID), ("_endMomentID", window.EndMomentID) }
        let id = end.Item2
        where !moments.Exists(moment => moment.MomentID == id)
        select new ContentError($"there is no moment {id}", end.Item1, id);

    public void Begin(IAnimationMomentHandler handler)
    {
        End();
        ResetMoments();
        foreach (var window in windows)
            window.Register(handler);
        foreach (var group in groups)
            group.Register(handler);
        _previousTime = 0;
    }

    public void End()
    {
        _pass++;
        foreach (var window in windows)
            window.Unregister();
        foreach (var group in groups)
            group.Unregister();
    }

    public void Update(ClipsterPlayData playData)
    {
        if (playData.PrimeState is not { } state || state.Speed * playData.LatestClipster!.Speed == 0)
            return;
        var pass = _pass;
        if (_previousTime % Cycle > WrappedTime(playData))
        {
            // A loop has passed the remaining moments of the previous cycle; a restart has not.
            if (state.NormalizedTime > _previousTime)
                foreach (var moment in moments)
                    if (pass == _pass)
                        moment.InvokeMomentIfNotPassed();
            if (pass == _pass)
                ResetMoments();
        }
        // A handler may end the timeline or play something else.
        foreach (var moment in moments)
            if (pass == _pass && moment.Moment <= WrappedTime(playData))
                moment.InvokeMomentIfNotPassed();
        if (pass == _pass)
            _previousTime = playData.PrimeState.NormalizedTime;
    }

    private void ResetMoments()
    {
        foreach (var moment in moments)
            moment.ResetMoment();
    }
}
