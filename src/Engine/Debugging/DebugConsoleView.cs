/*
 * Builds one card for each registered container and one for the loose options when the dialog is
 * created, then lays the cards out and refreshes the log and system texts on each frame tick.
 * AddCard finds a container's properties and methods by reflection and passes them to AddRow and
 * CreateRow, which clone a row template and make the card taller. Arrange relies on those heights
 * to fill the columns. Options registered while the view is open get no row in it.
 */
using System.Reflection;
using System.Runtime.InteropServices;
using DisplayNameAttribute = System.ComponentModel.DisplayNameAttribute;

namespace Engine;

/// <summary>The open console: options in columns of cards, the latest log lines, and facts about the system.</summary>
public sealed class DebugConsoleView : ServiceDialog, IFrameTick
{
    private const float Gap = 14;
    private const float TitleHeight = 46;
    private const float RowHeight = 46;
    private const int LogLineCount = 28;

    /// <summary>Receives one card per container; it scrolls.</summary>
    [Serialized]
    private RectTransform _cards;

    /// <summary>
    /// Cloned for each card; its width also sets the column width.
    /// </summary>
    [Serialized]
    private RectTransform _card;

    /// <summary>
    /// The row templates are cloned by value type: this one for bool, the next for int and float,
    /// then string, then methods.
    /// </summary>
    [Serialized]
    private DebugOptionRow _switchRow;

    [Serialized]
    private DebugOptionRow _numberRow;

    [Serialized]
    private DebugOptionRow _textRow;

    [Serialized]
    private DebugOptionRow _actionRow;

    [Serialized]
    private Text _log;

    [Serialized]
    private Text _system;

    /// <summary>
    /// In creation order, which decides the order in which Arrange places them.
    /// </summary>
    private readonly List<RectTransform> _builtCards = [];

    public void FrameTick()
    {
        Arrange();
        // The text is built only while it is visible, as this runs every frame.
        if (_log.IsActiveAndEnabled)
            _log.Value = string.Join('\n', Log.Lines.TakeLast(LogLineCount).Select(Describe));
        if (_system.IsActiveAndEnabled)
            _system.Value = DescribeSystem();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        foreach (var container in DebugConsole.Containers)
            AddCard(container);
        if (DebugConsole.Options.Count == 0)
            return;
        var card = CreateCard("Remote values");
        foreach (var option in DebugConsole.Options)
            AddRow(card, option);
    }

    /// <summary>
    /// Only the first line of a message is kept, so that a long stack trace can't push other
    /// entries out.
    /// </summary>
    private static string Describe(LogLine line) =>
        (line.Level == LogLevel.Info ? "" : $"{line.Level}: ") + line.Text.Split('\n')[0];

    /// <summary>
    /// Shifting by 20 bits turns bytes into whole mebibytes, rounded down: 53,000,000 bytes show as
    /// 50. Passing false avoids forcing a collection on every frame.
    /// </summary>
    private static string DescribeSystem() =>
        $"""
            {RuntimeInformation.OSDescription}, {RuntimeInformation.FrameworkDescription}
            Window {Screen.Width} x {Screen.Height}, render scale {RenderSettings.Active.RenderScale:0.00}, shadows {RenderSettings.Active.ShadowResolution}
            Scene {Scenes.Active.Name}
            Managed memory {GC.GetTotalMemory(false) >> 20} MB
            Data folder {Application.DataPath}
            """;

    private void AddCard(object container)
    {
        var type = container.GetType();
        // Created at the first writable property or button, so a container with neither gets no
        // card.
        RectTransform? card = null;
        RectTransform Card() =>
            card ??= CreateCard(type.GetCustomAttribute<DisplayNameAttribute>()?.DisplayName ?? type.Name);

        // A property is listed where its getter is declared, which preserves source order.
        foreach (var method in type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            // Properties are read and written through the live container. Those without a setter
            // are skipped: their getters return a value, so they don't pass as buttons either.
            if (
                Array.Find(type.GetProperties(), candidate => candidate.GetMethod == method) is
                { CanWrite: true } property
            )
                AddRow(
                    Card(),
                    new(
                        property.Name,
                        property.PropertyType,
                        () => property.GetValue(container),
                        value => property.SetValue(container, value),
                        type.Name
                    )
                );
            else if (!method.IsSpecialName && method.ReturnType == typeof(void) && method.GetParameters() is [])
                CreateRow(Card(), _actionRow).Bind(method.Name, method.CreateDelegate<Action>(container));
        }
    }

    private RectTransform CreateCard(string title)
    {
        var card = Instantiate(_card, _cards);
        // The first Text found in the card template must be its title.
        card.Name = card.GetComponentInChildren<Text>()!.Value = title;
        card.SetSizeWithCurrentAnchors(1, TitleHeight + Gap / 2);
        _builtCards.Add(card);
        return card;
    }

    /// <summary>
    /// Options of other types, such as enums, get no row.
    /// </summary>
    private void AddRow(RectTransform card, DebugOption option)
    {
        var type = option.ValueType;
        if (type == typeof(bool))
            CreateRow(card, _switchRow).Bind(option);
        else if (type == typeof(int) || type == typeof(float))
            CreateRow(card, _numberRow).Bind(option);
        else if (type == typeof(string))
            CreateRow(card, _textRow).Bind(option);
    }

    private static DebugOptionRow CreateRow(RectTransform card, DebugOptionRow template)
    {
        // The card's height before it grows gives the row's place, so the row must be positioned
        // first. A new card is 46 + 7 = 53 high: its first row lands at 7 - 53 - 23 = -69, the
        // next at -115.
        var row = Instantiate(template, card);
        ((RectTransform)row.Transform).AnchoredPosition = new(0, Gap / 2 - card.Size.Y - RowHeight / 2);
        card.SetSizeWithCurrentAnchors(1, card.Size.Y + RowHeight);
        return row;
    }

    /// <summary>Puts each card at the end of the shortest column.</summary>
    private void Arrange()
    {
        var columnWidth = _card.SizeDelta.X + Gap;
        // At least one column remains however narrow the area is, and the cap of 8 bounds the
        // stack allocation. With 400 wide cards, an area of 1300 gives 1300 / 414, so 3 columns.
        Span<float> heights = stackalloc float[Math.Clamp((int)(_cards.Size.X / columnWidth), 1, 8)];
        var tallest = 0f;
        foreach (var card in _builtCards)
        {
            var column = 0;
            // On a tie the leftmost column wins, so the first cards fill the top row from left to
            // right.
            for (var i = 1; i < heights.Length; i++)
                if (heights[i] < heights[column])
                    column = i;
            // Columns are centred around zero: three columns of 414 sit at -414, 0 and 414.
            card.AnchoredPosition = new((column - (heights.Length - 1) / 2f) * columnWidth, -heights[column]);
            heights[column] += card.Size.Y + Gap;
            tallest = Math.Max(tallest, heights[column]);
        }
        // The scrolled area gets the height of the tallest column, including the gap after its
        // last card; without cards it is zero.
        _cards.SetSizeWithCurrentAnchors(1, tallest);
    }
}
