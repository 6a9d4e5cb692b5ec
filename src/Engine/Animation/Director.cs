using System.Collections;

namespace Engine;

/// <summary>Plays a cutscene by making authored calls at set times.</summary>
public sealed class Director : Component
{
    /// <summary>Sorted by time.</summary>
    [Serialized]
    private List<Cue> _cues = [];

    /// <summary>Otherwise it waits for a call of <see cref="Play"/>.</summary>
    [Serialized]
    private bool _playsAtStart;

    /// <summary>Restarts after the last cue; add an empty cue to mark the end.</summary>
    [Serialized]
    private bool _loops;

    /// <summary>The running playback; null after a stop.</summary>
    private IEnumerator? _playback;

    /// <summary>Starts from the beginning, even if already playing.</summary>
    public void Play()
    {
        Stop();
        StartRoutine(_playback = Run());
    }

    public void Stop()
    {
        StopRoutine(_playback);
        _playback = null;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (_playsAtStart)
            Play();
    }

    private IEnumerator Run()
    {
        var playback = _playback;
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
                // The cue may have called Stop or Play.
                if (_playback != playback)
                    yield break;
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
