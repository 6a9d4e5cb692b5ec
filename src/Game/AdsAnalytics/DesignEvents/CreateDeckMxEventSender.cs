/*
 * Sends the player's deck to analytics as one text of sorted labels. A level start parses the
 * labels from the item keys, while a completed CreateDeck supplies them ready-made; both paths end
 * in Send. Initialization must come first, since it fetches the variables and subscribes to the
 * deck component, if there is one.
 */
namespace Game;

/// <summary>Reports the deck at the start of each level and after the <see cref="CreateDeck"/> on its object has changed it.</summary>
public sealed class CreateDeckMxEventSender : DirezizGameModeBehaviour
{
    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    /// <summary>The item keys of the deck, each of the form "keyword=name,keyword=id".</summary>
    [Serialized]
    private VarField<ListstringCVK, List<string>> _abilities = new();

    private CreateDeck? _createDeck;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        _levelIndex.Get(null);
        _abilities.Get(null);
        _createDeck = GetComponent<CreateDeck>();
        _createDeck?.onCreateDeckCompleted += OnDeckCompleted;
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        // Sorting by id gives the same deck the same text whatever the order of its items. The key
        // "a=Fire,b=7" splits into a, Fire, b, 7 and yields "Fire_7". A null, malformed or
        // duplicate item drops the whole report, so a partial deck is not sent.
        var labels = new SortedDictionary<int, string>();
        foreach (var item in _abilities.Value ?? [])
            if (
                item?.Split('=', ',') is not [_, var name, _, var idText, ..]
                || !int.TryParse(idText, out var id)
                || !labels.TryAdd(id, $"{name}_{id}")
            )
                return;
        Send("AbilityDeckOnStart", labels);
    }

    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        _createDeck?.onCreateDeckCompleted -= OnDeckCompleted;
    }

    private void OnDeckCompleted(CreateDeckEventArg deck) =>
        Send("AbilityDeckUpdated", deck.SortedChangedDeckAbilityIDs);

    private void Send(string eventName, SortedDictionary<int, string> labels)
    {
        if (labels.Count == 0)
            return;
        foreach (var label in labels.Values)
            VDebug.Log(label);
        // Index 2 with Fire_7 and Ice_12 sends "AbilityDeckOnStart:level_3:Fire_7-Ice_12" and
        // "AbilityDeckOnStartReverse:Fire_7-Ice_12:3".
        var (level, deck) = (_levelIndex.Value + 1, string.Join('-', labels.Values));
        RQAnalytics.SendToMx(eventName, level, deck);
        RQAnalytics.SendToMxReverse(eventName + "Reverse", level, deck);
    }
}
