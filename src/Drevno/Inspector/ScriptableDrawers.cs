namespace Drevno
{
    /// <summary>Asks editing tools to draw a referenced asset's own fields inline.</summary>
    public sealed class ScriptableDrawer : Attribute;

    /// <summary>The same inside lists.</summary>
    public sealed class ScriptableInListDrawer : Attribute;
}

namespace EditableScriptableObject
{
    /// <inheritdoc cref="Drevno.ScriptableDrawer"/>
    public sealed class ScriptableDrawer : Attribute;

    /// <inheritdoc cref="Drevno.ScriptableInListDrawer"/>
    public sealed class ScriptableInListDrawer : Attribute;
}
