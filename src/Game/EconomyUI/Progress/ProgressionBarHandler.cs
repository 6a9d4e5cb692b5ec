/*
 * Turns the saved level index into a chunk and a position within it, then creates one marker per
 * regular level plus a boss icon. OnGameModeGreet drives this in a fixed order: FindCurrentChunk
 * sets _currentChunk and _indexInChunk, which InstantiateBarElements reads. On boss and bonus
 * levels it returns before either step, so no markers are created.
 */
namespace Game;

/// <summary>Builds the row of markers that shows where the level lies in its chunk. Boss and bonus levels have none.</summary>
public sealed class ProgressionBarHandler : DirezizGameModeBehaviour
{
    /// <summary>A chunk's last levels: the boss, who gets an icon instead of a marker, and the bonus level.</summary>
    private const int UnmarkedLevels = 2;

    [Serialized]
    private VarField<intCVK, int> _loadedLevelIndex = new();

    [Serialized]
    private List<ChunkObject> AllChunks = [];

    /// <summary>Activated once it has markers.</summary>
    [Serialized]
    private SceneObject _barLayout;

    [Serialized]
    private SceneObject _normalLevelBarElementPrefab;

    [Serialized]
    private SceneObject _specialLevelBarElementPrefab;

    [Serialized]
    private SceneObject _bossIconBarElementPrefab;

    private ChunkObject? _currentChunk;
    private int _indexInChunk;

    public override void OnGameModeGreet(bool wasGreet)
    {
        base.OnGameModeGreet(wasGreet);
        if (RQMainGroups.LevelFlowData is { BossLevel: true } or { BonusLevel: true })
            return;
        _loadedLevelIndex.Get(null);
        FindCurrentChunk();
        InstantiateBarElements();
    }

    /// <summary>
    /// Subtracts the size of each chunk passed until the rest fits: with chunks of 5 and 7 levels,
    /// index 8 becomes position 3 in the second chunk. An index beyond the last chunk leaves
    /// _currentChunk null.
    /// </summary>
    public void FindCurrentChunk()
    {
        (_currentChunk, _indexInChunk) = (null, _loadedLevelIndex.Value);
        foreach (var chunk in AllChunks)
        {
            if (_indexInChunk < chunk.Levels.Count)
            {
                _currentChunk = chunk;
                return;
            }
            _indexInChunk -= chunk.Levels.Count;
        }
    }

    public void InstantiateBarElements()
    {
        if (_currentChunk is not { } chunk)
            return;
        // A chunk of 7 levels gets markers for positions 0 to 4; one with 2 levels or fewer gets
        // only the boss icon.
        for (var i = 0; i < chunk.Levels.Count - UnmarkedLevels; i++)
        {
            var marker = Add(
                chunk.Levels[i].SpecialLevel ? _specialLevelBarElementPrefab : _normalLevelBarElementPrefab
            );
            // Levels after the current one match neither case and stay as instantiated.
            if (i < _indexInChunk)
                marker.CompletedIconEnabled();
            else if (i == _indexInChunk)
                marker.CurrentLvlIconEnabled();
        }
        Add(_bossIconBarElementPrefab).Icon.Sprite = chunk.BossIcon;
        _barLayout.SetActive(true);
    }

    /// <summary>
    /// The component is looked up on the instance itself, so each of the three prefabs must carry a
    /// ProgressBarElement on its root.
    /// </summary>
    private ProgressBarElement Add(SceneObject template) =>
        Instantiate(template, _barLayout.Transform).GetComponent<ProgressBarElement>()!;

    public sealed class ChunkObject
    {
        [Serialized]
        public Sprite BossIcon;

        [Serialized]
        public List<Level> Levels = [];
    }

    public sealed class Level
    {
        [Serialized]
        public bool SpecialLevel;

        [Serialized]
        public Sprite? Icon;
    }
}
