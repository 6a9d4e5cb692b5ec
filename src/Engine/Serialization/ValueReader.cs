namespace Engine;

/// <summary>Parses text nodes into values of the requested types. Existing objects are filled, not replaced.</summary>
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

    /// <summary>Reads a value declared as an interface or base class, whose text names its concrete type.</summary>
    protected abstract object? ReadOpen(TextNode node, Type type, object? current);

    /// <summary>Handles an error in one item; if it returns, reading continues with the next.</summary>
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

    /// <summary>
    /// Reads a plain object or record from a map of its fields, a list of them in order, or its first field alone.
    /// </summary>
    protected virtual object ReadRecord(TextNode node, Type type, object? current)
    {
        if (node.Kind == TextKind.Map && node.Items is [{ Name: "type" } typeNode, ..])
            type = NamedType(typeNode, type);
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
        var isList = node.Kind == TextKind.List;
        // One number is not a vector.
        if (fields[0].Shape is ItemsShape || !isList && !(type.IsValueType && RequiredCount(type, fields.Length) > 1))
        {
            ReadField(node, target, fields[0]);
            return;
        }
        var count = isList ? node.Items.Count : 1;
        if (count > fields.Length || count < fields.Length && count < RequiredCount(type, fields.Length))
            throw new ContentException(node, $"needs {fields.Length} values, not {count}");
        for (var i = 0; i < node.Items.Count; i++)
            ReadField(node.Items[i], target, fields[i]);
    }

    /// <summary>The type that the node names; it must be assignable to the expected type.</summary>
    public static Type NamedType(TextNode node, Type expectedType)
    {
        var type = TypeNames.Find(node.Text) ?? throw new ContentException(node, TypeNames.WhyNotFound(node.Text));
        return expectedType.IsAssignableFrom(type) && !type.IsAbstract
            ? type
            : throw new ContentException(node, $"{node.Text} is not a {TypeNames.Of(expectedType)}");
    }

    protected virtual object ReadScalar(TextNode node, Type type)
    {
        var isNumber = Type.GetTypeCode(type) is >= TypeCode.SByte and <= TypeCode.Decimal;
        var isCompatible = node.Kind switch
        {
            TextKind.Text => type != typeof(bool),
            TextKind.Number => isNumber,
            TextKind.Bool => type == typeof(bool),
            _ => false,
        };
        if (!isCompatible)
            throw new ContentException(node, $"needs {Describe(type)}");
        try
        {
            return Scalars.Parse(node.Text, type);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw new ContentException(node, type.IsEnum ? error.Message : $"{node.Text} is not {Describe(type)}");
        }
    }

    /// <summary>Reads values with a special format: colors and layers as strings, rotations in degrees.</summary>
    private object? ReadPlain(TextNode node, Type type)
    {
        if (type == typeof(Quaternion) && node is { Kind: TextKind.List, Items.Count: 3 })
            return MathUtil.Euler((Vector3)Read(node, typeof(Vector3))!);
        if (node.Kind != TextKind.Text)
            return null;
        if (type == typeof(LayerMask))
            return ReadLayers(node);
        if (type != typeof(Color))
            return null;
        return Color.TryParse(node.Text, out var color)
            ? color
            : throw new ContentException(node, $"{node.Text} is not a color such as #FF8000");
    }

    private static LayerMask ReadLayers(TextNode node)
    {
        var names = node.Text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return Array.Find(names, static name => Layers.Named(name) < 0) is { } unknown
            ? throw new ContentException(node, $"there is no layer {unknown}")
            : LayerMask.Of(names);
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

    /// <summary>The number of required values in the list form: those without a default.</summary>
    private static int RequiredCount(Type type, int fields) =>
        AuthoredFields.Marked(type).Any()
            ? 0
            : type.GetConstructors()
                .Select(constructor => constructor.GetParameters())
                .Where(parameters => parameters.Length == fields)
                .Select(parameters => parameters.Count(parameter => !parameter.IsOptional))
                .DefaultIfEmpty(fields)
                .Min();

    private static string Describe(Type type) =>
        type == typeof(string) ? "a text"
        : type == typeof(bool) ? "true or false"
        : type.IsEnum ? $"one of {string.Join(", ", Enum.GetNames(type))}"
        : $"a value of type {TypeNames.Of(type)}";
}
