using System.Collections;

namespace Engine;

/// <summary>Plays a scene that runs by itself: makes authored calls at set times.</summary>
public sealed class Director : Component
{
    /// <summary>In the order of their times.</summary>
    [Serialized]
    private List<Cue> _cues = [];

    [Serialized]
    private bool _playsAtStart;

    /// <summary>Begins anew after the last call; put an empty one where the end should be.</summary>
    [Serialized]
    private bool _loops;

    private Routine? _run;

    /// <summary>Begins anew, even in the middle of the scene.</summary>
    public void Play()
    {
        Stop();
        _run = StartRoutine(Run());
    }

    public void Stop() => StopRoutine(_run);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (_playsAtStart)
            Play();
    }

    private IEnumerator Run()
    {
        do
        {
            var time = 0f;
            foreach (var cue in _cues)
            {
                while (time < cue.At)
                {
                    yield return null;
                    time += Time.Delta;
                }
                cue.Calls.Invoke();
            }
            yield return null;
        } while (_loops);
    }

    private sealed class Cue
    {
        /// <summary>Seconds after the start.</summary>
        [Serialized, Word("at")]
        public float At;

        [Serialized, Word("calls")]
        public EngineEvent Calls = new();
    }
}
