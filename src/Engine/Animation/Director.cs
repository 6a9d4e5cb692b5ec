using System.Collections;

namespace Engine;

/// <summary>Plays a scene that runs by itself: makes authored calls at set times.</summary>
public sealed class Director : Component
{
    /// <summary>In the order of their times.</summary>
    [Serialized]
    private List<Cue> _cues = [];

    public void Play() => StartRoutine(Run());

    private IEnumerator Run()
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
