namespace Tidemark.Engine;

/// <summary>Finds the texts that a file writes into authored fields, without making values of them.</summary>
internal sealed class ValueFinder(ContentTypes types, ContentFile file)
{
    private readonly List<WrittenValue> _found = [];

    public List<WrittenValue> Find(string text)
    {
        var body = ContentParser.Parse(text, static (_, _) => { });
        if (file.Kind is ContentKind.Scene or ContentKind.Prefab)
            AddObject(body);
        else if ((file.Kind == ContentKind.Settings ? types.Settings.Find(ContentShelf.ClassOf(file)) : types.Described.Find(file.Kind)) is { } type)
            AddFields(type, body);
        return _found;
    }

    private void AddObject(ContentNode body)
    {
        foreach (var entry in body.Entries ?? [])
        {
            if (entry.Key.StartsWith('/'))
                AddObject(entry.Value);
            else if (entry.Key == "at")
                entry.Value.Items?.ForEach(AddObject);
            else if (char.IsUpper(entry.Key, 0) && types.Components.Find(entry.Key) is { } type)
                AddFields(type, entry.Value);
        }
    }

    private void AddFields(Type owner, ContentNode body)
    {
        var authored = AuthoredType.Of(owner);
        if (authored.Main is { } main && (body.Entries is null || authored.IsMap))
        {
            Add(owner, main, main.Type, body);
            return;
        }
        foreach (var entry in body.Entries ?? [])
        {
            if (authored.Find(entry.Key) is { } field)
                Add(owner, field, field.Type, entry.Value);
        }
    }

    private void Add(Type owner, AuthoredField field, Type type, ContentNode node)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        var shape = ValueShapes.Of(type);
        if (shape == ValueShape.List)
        {
            foreach (var item in node.Items ?? [node])
                Add(owner, field, ValueShapes.ItemOf(type), item);
        }
        else if (shape == ValueShape.Map)
        {
            foreach (var entry in node.Entries ?? [])
                Add(owner, field, ValueShapes.ItemOf(type), entry.Value);
        }
        else if (shape == ValueShape.Record)
        {
            AddFields(type, node);
        }
        else if (node.Text is { Length: > 0 } text)
        {
            _found.Add(new WrittenValue(file.Path, node.Place.Line, node.Place.Column, owner, field.Name, text, field.Names));
        }
    }
}
