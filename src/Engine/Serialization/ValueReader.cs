namespace Engine;

/// <summary>Turns text into values of the types that are asked for. What is there already is filled, not replaced.</summary>
internal abstract class ValueReader
{
    public object? Read(TextNode node, Type type, object? current = null)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (node.Kind == TextKind.Null)
            return null;
        if (Scalars.Include(type))
            return ReadScalar(node, type);
        if (ReadPlain(node, type) is { } plain)
            return plain;
        return Shape.Of(type) switch
        {
            EngineObjectShape => ReadReference(node, type),
            ItemsShape items => ReadItems(node, items),
            MapShape map => ReadMap(node, map),
            OpenShape => ReadOpen(node, type, current),
            _ => ReadRecord(node, type, current),
        };
    }

    /// <summary>Reads the members of a map into the authored fields of an object.</summary>
    public virtual void ReadFields(TextNode node, object target)
    {
        foreach (var member in node.Items)
            if (member.Name != "type" || member != node.Items[0])
                ReadMember(member, target);
    }

    protected abstract object? ReadReference(TextNode node, Type type);

    /// <summary>A value behind an interface or base, which names its own type.</summary>
    protected abstract object? ReadOpen(TextNode node, Type type, object? current);

    /// <summary>Deals with a mistake in one item; the others go on when this returns.</summary>
    protected abstract void Report(ContentException error);

    protected virtual void ReadMember(TextNode member, object target)
    {
        var type = target.GetType();
        ReadField(
            member,
            target,
            AuthoredFields.Of(type).Find(member.Name)
                ?? throw new ContentException(member, $"{TypeNames.Of(type)} has no such field")
        );
    }

    protected virtual void ReadField(TextNode node, object target, AuthoredField field)
    {
        if (node.Kind == TextKind.Null)
            field.Clear(target);
        else
            field.Set(target, Read(node, field.Type, field.Get(target)));
    }

    /// <summary>A plain object or record: a map of its fields, a list of them in order, or its main field alone.</summary>
    protected virtual object ReadRecord(TextNode node, Type type, object? current)
    {
        if (node.Kind == TextKind.Map && node.Items is [{ Name: "type" } named, ..])
            type = NamedType(named, type);
        if (type.IsAbstract)
            throw new ContentException(node, $"needs a \"type\", since {TypeNames.Of(type)} has several");
        var target = current?.GetType() == type ? current : Copier.Create(type);
        if (node.Kind == TextKind.Map)
            ReadFields(node, target);
        else
            ReadShortForm(node, target, AuthoredFields.Of(type));
        (target as IStoreNotice)?.AfterLoad();
        return target;
    }

    protected virtual void ReadShortForm(TextNode node, object target, AuthoredFields authored)
    {
        var type = target.GetType();
        var fields = authored.All;
        if (fields.Length == 0)
            throw new ContentException(node, $"{TypeNames.Of(type)} has no fields");
        if (node.Kind != TextKind.List || fields[0].Shape is ItemsShape)
        {
            ReadField(node, target, fields[0]);
            return;
        }
        var given = node.Items.Count;
        if (given > fields.Length || given < fields.Length && given < Needed(type, fields.Length))
            throw new ContentException(node, $"needs {fields.Length} values, not {node.Items.Count}");
        for (var i = 0; i < node.Items.Count; i++)
            ReadField(node.Items[i], target, fields[i]);
    }

    /// <summary>A type that the text names, as long as it is one of those that fit.</summary>
    public static Type NamedType(TextNode node, Type wanted)
    {
        var type = TypeNames.Find(node.Text) ?? throw new ContentException(node, TypeNames.WhyNotFound(node.Text));
        return wanted.IsAssignableFrom(type) && !type.IsAbstract
            ? type
            : throw new ContentException(node, $"{node.Text} is no {TypeNames.Of(wanted)}");
    }

    protected virtual object ReadScalar(TextNode node, Type type)
    {
        var isNumber = Type.GetTypeCode(type) is >= TypeCode.SByte and <= TypeCode.Decimal;
        var fits = node.Kind switch
        {
            TextKind.Text => type != typeof(bool),
            TextKind.Number => isNumber,
            TextKind.Bool => type == typeof(bool),
            _ => false,
        };
        if (!fits)
            throw new ContentException(node, $"needs {Article(type)}");
        try
        {
            return Scalars.Parse(node.Text, type);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw new ContentException(node, type.IsEnum ? error.Message : $"{node.Text} is not {Article(type)}");
        }
    }

    /// <summary>Plain values that have a form of their own: colours and layers in words, turns in degrees.</summary>
    private object? ReadPlain(TextNode node, Type type)
    {
        if (type == typeof(Quaternion) && node is { Kind: TextKind.List, Items.Count: 3 })
            return MathUtil.Euler((Vector3)Read(node, typeof(Vector3))!);
        if (node.Kind != TextKind.Text)
            return null;
        if (type == typeof(LayerMask))
            return LayerMask.Of(node.Text.Split(',', StringSplitOptions.TrimEntries));
        if (type != typeof(Color))
            return null;
        return Color.TryParse(node.Text, out var color)
            ? color
            : throw new ContentException(node, $"{node.Text} is no color such as #FF8000");
    }

    private object ReadItems(TextNode node, ItemsShape shape)
    {
        if (node.Kind != TextKind.List)
            throw new ContentException(node, "needs a list");
        var items = new List<object?>(node.Items.Count);
        foreach (var item in node.Items)
        {
            try
            {
                items.Add(Read(item, shape.Item.Type));
            }
            catch (ContentException error)
            {
                Report(error);
            }
        }
        return shape.Make(items);
    }

    /// <summary>A map whose names are the keys, or a list of key and value pairs.</summary>
    private object ReadMap(TextNode node, MapShape shape)
    {
        if (node.Kind is not (TextKind.Map or TextKind.List))
            throw new ContentException(node, "needs a map");
        var entries = new List<(object, object?)>(node.Items.Count);
        foreach (var item in node.Items)
        {
            try
            {
                var isPair = node.Kind == TextKind.List;
                if (isPair && item.Items.Count != 2)
                    throw new ContentException(item, "needs a key and a value");
                var key = Read(isPair ? item.Items[0] : TextNode.Word(item.Name, item), shape.Key.Type);
                if (key is null)
                    throw new ContentException(item, "has no key");
                entries.Add((key, Read(isPair ? item.Items[1] : item, shape.Value.Type)));
            }
            catch (ContentException error)
            {
                Report(error);
            }
        }
        return shape.Make(entries);
    }

    /// <summary>How many values of a list form must be given: those without a default.</summary>
    private static int Needed(Type type, int fields) =>
        AuthoredFields.Marked(type).Any()
            ? 0
            : type.GetConstructors()
                .Select(constructor => constructor.GetParameters())
                .Where(parameters => parameters.Length == fields)
                .Select(parameters => parameters.Count(parameter => !parameter.IsOptional))
                .DefaultIfEmpty(fields)
                .Min();

    private static string Article(Type type) =>
        type == typeof(string) ? "a text"
        : type == typeof(bool) ? "true or false"
        : type.IsEnum ? $"one of {string.Join(", ", Enum.GetNames(type))}"
        : $"a value of type {TypeNames.Of(type)}";
}
