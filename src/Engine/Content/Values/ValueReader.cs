namespace Tidemark.Engine;

/// <summary>Turns the nodes of one file into values of the types that the fields ask for.</summary>
internal sealed partial class ValueReader(ContentLoader loader, ContentFile file, PlaceBook? places = null)
{
    public PlaceBook Places { get; } = places ?? new PlaceBook();
    public ReferenceReader References { get; } = new(loader, file);

    /// <summary>Sets the fields that the node gives and leaves the others as they are.</summary>
    /// <param name="owner">The object from which paths start.</param>
    public void Fill(object target, ContentNode body, SceneObject? owner)
    {
        var type = AuthoredType.Of(target.GetType());
        if (type.Main is { } main && (body.Entries is null || type.IsMap))
        {
            SetField(target, main, body, owner);
            return;
        }
        if (body.Entries is null && !body.IsEmpty)
            file.Report(body.Place, $"{target.GetType().Name} takes no single value; write its fields by name.");
        foreach (var entry in body.Entries ?? [])
        {
            if (type.Find(entry.Key) is { } field)
                SetField(target, field, entry.Value, owner);
            else if (entry.Key != "enabled" || target is not Component component)
                file.Report(entry.Place, $"{target.GetType().Name} has no field '{entry.Key}'.{Suggestion.For(entry.Key, type.Fields.Select(known => known.Name))}");
            else if (TryRead(entry.Value, out bool enabled))
                component.Enabled = enabled;
        }
    }

    /// <summary>Reads a value that is no path to an object. Returns false if it has reported a mistake.</summary>
    public bool TryRead<T>(ContentNode node, out T? value)
    {
        var isRead = TryRead(typeof(T), node, null, null, out var read);
        value = read is T typed ? typed : default;
        return isRead;
    }

    private void SetField(object target, AuthoredField field, ContentNode node, SceneObject? owner)
    {
        if (node.IsEmpty && field.CanBeNothing)
            field.Info.SetValue(target, null);
        else if (TryRead(field.Type, node, owner, field.CanBeChanged ? field.Info.GetValue(target) : null, out var value))
            field.Info.SetValue(target, value);
    }

    /// <param name="present">The record or map that the node changes, if there is one.</param>
    private bool TryRead(Type type, ContentNode node, SceneObject? owner, object? present, out object? value)
    {
        value = null;
        if (Nullable.GetUnderlyingType(type) is { } underlying)
        {
            if (node.IsEmpty)
                return true;
            type = underlying;
        }
        if (loader.Types.FindAssets(type) is { } assets)
            return TryReadAsset(type, assets, node, out value);
        switch (ValueShapes.Of(type))
        {
            case ValueShape.List:
                return TryReadList(type, node, owner, out value);
            case ValueShape.Map:
                return TryReadMap(type, node, owner, present, out value);
            case ValueShape.Record when !node.IsEmpty:
                value = present ?? Activator.CreateInstance(type, nonPublic: true)!;
                if (!type.IsValueType)
                    Places.Remember(value, file, node.Place);
                Fill(value, node, owner);
                return true;
            case ValueShape.Curve when !node.IsEmpty:
                return TryReadCurve(node, out value);
            case ValueShape.File when !node.IsEmpty:
                return TryReadFile(type, node, out value);
            case ValueShape.Reference when node.Text is not null:
                value = References.Find(type, node.Text, node.Place, owner);
                return value is not null;
            default:
                return TryReadPlain(type, node, out value);
        }
    }

    private bool TryReadPlain(Type type, ContentNode node, out object? value)
    {
        value = null;
        if (node.IsEmpty && type == typeof(string))
        {
            value = "";
            return true;
        }
        if (node.IsEmpty && type == typeof(Color))
            return Fail(node, "The colour is missing. Write it without '#', which starts a comment.");
        if (node.Text is not { } text)
            return Fail(node, $"{(node.IsEmpty ? "The value is missing; expected" : "Expected")} {PlainValue.Describe(type)}.");
        if (type == typeof(Color) && loader.FindColor(text) is { } named)
        {
            file.Uses.Add(named.Palette);
            value = named.Color;
            return true;
        }
        value = PlainValue.Parse(type, text);
        if (value is not null)
            return true;
        if (type.IsEnum)
            return Fail(node, $"{type.Name} has no '{text}'.{Suggestion.For(text, Enum.GetNames(type))}");
        return Fail(node, $"'{text}' is not {PlainValue.Describe(type)}.{(type == typeof(Color) ? Suggestion.For(text, loader.ColorNames()) : "")}");
    }

    private bool TryReadAsset(Type type, AssetSource assets, ContentNode node, out object? value)
    {
        value = node.Text is { } name ? assets.Find(name) : null;
        return value is not null || Fail(node, $"There is no {type.Name} '{node.Text}'.{Suggestion.For(node.Text, assets.Names())}");
    }

    private bool TryReadFile(Type type, ContentNode node, out object? value)
    {
        value = null;
        var kind = ContentTypes.KindOf(type) ?? ContentKind.Settings;
        if (node.Text is not { } name || loader.Find(kind, name) is not { } used)
        {
            var what = kind == ContentKind.Settings ? "There are no settings" : $"There is no {kind}";
            return Fail(node, $"{what} '{node.Text}'.{Suggestion.For(node.Text, loader.Names(kind))}");
        }
        file.Uses.Add(used);
        // Settings and prefabs may name each other, but a model cannot be a part of itself.
        if (used.State == ContentFileState.Reading && kind != ContentKind.Settings)
            return Fail(node, $"The {kind} '{name}' would contain itself.");
        value = used.Result;
        return type.IsInstanceOfType(value) || used.Errors.Count > 0 || Fail(node, $"'{name}' is not {PlainValue.Describe(type)}.");
    }

    private bool Fail(ContentNode node, string message)
    {
        file.Report(node.Place, message);
        return false;
    }
}
