/*
 * Mirrors the deck in a fixed row of card faces each time it is rebuilt, and marks the faces whose
 * card the power signal last carried. Greeting the game mode connects the handlers; a change of
 * main host then clears the mark through the same method that sets it.
 */
namespace Game;

/// <summary>Shows a small copy of the deck during play, and highlights the host's current card.</summary>
public sealed class DeckStrip : DirezizGameModeBehaviour
{
    [Serialized]
    private DeckManager _deck;

    /// <summary>One for each slot.</summary>
    [Serialized]
    private List<CardFace> _faces = [];

    [Serialized]
    private ItemKeyEventSignalContainer _powerSelected;

    private RQPlayerDataSet? _player;

    public override void OnGameModeGreet(bool wasGreet)
    {
        base.OnGameModeGreet(wasGreet);
        _deck.onDeckRebuilt += ShowDeck;
        _powerSelected.Register(Choose);
        _player = RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();
        _player.onMainHostChanged += OnHostChanged;
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _powerSelected.Unregister(Choose);
        _player?.onMainHostChanged -= OnHostChanged;
    }

    private void ShowDeck()
    {
        for (var i = 0; i < _faces.Count; i++)
        {
            // Past the end of the deck this yields null, so with 3 cards and 5 faces, faces 3 and
            // 4 are hidden.
            var card = _deck.CurrentDeck.ElementAtOrDefault(i)?.GetComponent<CardFace>()?.Card;
            _faces[i].SceneObject.SetActive(card is not null);
            if (card is not null)
                _faces[i].Bind(card);
        }
    }

    private void OnHostChanged(IMainBehaviour mind, IMainBehaviour? oldHost, IMainBehaviour? newHost) => Choose(null);

    private void Choose(ItemKeyProvider? card)
    {
        // The null test keeps a face without a card from matching a null choice.
        foreach (var face in _faces)
            face.IsChosen = card is not null && face.Card == card;
    }
}
