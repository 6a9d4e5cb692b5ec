namespace Vantor;

/// <summary>Owns the moments of one animation and the windows between them. An unknown ID throws.</summary>
public interface IAnimationMomentHandler : IConfiguredUpdateObject
{
    /// <summary>From 0 to 1 over one cycle.</summary>
    double NormalizedTime { get; }

    MomentWindowGroup GetWindowGroup(string id);

    MomentWindow GetWindow(string id);

    AnimPlayMoment GetMoment(string id);
}
