namespace Tidemark.Engine;

/// <summary>
/// Makes the template of one scene or prefab: first all objects and components, then their values, so that a value may refer
/// to any object of the file.
/// </summary>
internal sealed class TemplateBuilder
{
    private readonly ContentLoader _loader;
    private readonly ContentFile _file;
    private readonly ValueReader _values;
    private readonly ObjectProperties _properties;
    private readonly List<(Component Component, ContentNode Body)> _toFill = [];

    /// <summary>Copies that the key <c>at</c> has made. The file may name one of them again to change it.</summary>
    private readonly HashSet<(SceneObject Parent, string Name)> _copies = [];

    public TemplateBuilder(ContentLoader loader, ContentFile file)
    {
        _loader = loader;
        _file = file;
        _values = new ValueReader(loader, file);
        _properties = new ObjectProperties(loader, file, _values);
    }

    public void BuildPrefab(ContentNode body)
    {
        var root = Create(_file.Name, body, null);
        // The result is known from here on, so that two prefabs may refer to each other.
        _file.Result = root;
        Fill(root);
        new OpenEnds(_file, _values.Places, _file.OpenEnds).Find(root);
    }

    /// <summary>The result is an object that holds the scene's roots.</summary>
    public void BuildScene(ContentNode body)
    {
        var holder = new SceneObject(_file.Name);
        _file.Result = holder;
        foreach (var entry in EntriesOf(body))
        {
            if (entry.Key.StartsWith('/'))
                AddChild(holder, entry, 0);
            else
                _file.Report(entry.Place, $"A scene holds only objects, written '/{entry.Key}:'.");
        }
        Fill(holder);
        _properties.Settle(holder);
        new OpenEnds(_file, _values.Places, _file.Errors).Find(holder);
    }

    private void Fill(SceneObject top)
    {
        Box.Complete(top);
        _values.References.Top = top;
        foreach (var (component, body) in _toFill)
        {
            if (!component.IsDestroyed)
                _values.Fill(component, body, component.SceneObject);
        }
    }

    private SceneObject Create(string name, ContentNode body, SceneObject? parent)
    {
        var created = body.Find("prefab") is { } prefab ? CopyPrefab(prefab, name) : null;
        created ??= new SceneObject(name) { Layer = parent?.Layer ?? 0 };
        if (parent is not null)
            created.Transform.Link(parent.Transform);
        _values.Places.Remember(created, _file, body.Place);
        Apply(created, body, isNew: true);
        return created;
    }

    private SceneObject? CopyPrefab(ContentNode node, string name)
    {
        if (node.Text is null || _loader.Find(ContentKind.Prefab, node.Text) is not { } prefab)
        {
            _file.Report(node.Place, $"There is no prefab '{node.Text}'.{Suggestion.For(node.Text, _loader.Names(ContentKind.Prefab))}");
            return null;
        }
        if (prefab.State == ContentFileState.Reading)
        {
            _file.Report(node.Place, $"Prefab '{prefab.Name}' would contain itself, or refers to a prefab that contains it.");
            return null;
        }
        _file.Uses.Add(prefab);
        prefab.IsBase = true;
        var copy = _loader.Copy(((SceneObject)prefab.Result!).Transform).SceneObject;
        copy.Name = name;
        return copy;
    }

    private void Apply(SceneObject target, ContentNode body, bool isNew)
    {
        var inherited = target.Transform.ChildCount;
        var entries = EntriesOf(body);
        // Properties are set first: children take over the layer of their parent, and a new child may take the place of a removed one.
        foreach (var entry in entries)
        {
            if (!IsPart(entry) && !(isNew && (entry.Key == "prefab" || (entry.Key == "at" && target.Transform.Parent is not null))))
                _properties.Set(target, entry);
        }
        inherited = Math.Min(inherited, target.Transform.ChildCount);
        foreach (var entry in entries)
        {
            if (entry.Key.StartsWith('/'))
                AddChild(target, entry, inherited);
            else if (IsPart(entry))
                AddComponent(target, entry);
        }

        static bool IsPart(ContentEntry entry) => entry.Key.StartsWith('/') || char.IsUpper(entry.Key, 0);
    }

    private List<ContentEntry> EntriesOf(ContentNode body)
    {
        if (body.Entries is not null)
            return body.Entries;
        if (!body.IsEmpty)
            _file.Report(body.Place, "Expected properties, components or children here.");
        return [];
    }

    /// <param name="inherited">How many children the parent had already, mostly from its prefab.</param>
    private void AddChild(SceneObject parent, ContentEntry entry, int inherited)
    {
        var path = entry.Key[1..];
        if (path.Split('/').Any(name => name is "" or "." or "..") || path.Contains(':'))
        {
            _file.Report(entry.Place, $"'{entry.Key}' is not a name for an object.");
        }
        else if ((inherited > 0 || _copies.Contains((parent, path))) && parent.Find(path) is { } existing)
        {
            Change(existing, entry);
        }
        else if (path.Contains('/'))
        {
            _file.Report(entry.Place, $"'{parent.Name}' has no '{entry.Key}' to change.{Suggestion.For(path, TreePaths.Below(parent), "/")}");
        }
        else if (FindSlip(path, parent, inherited) is { } meant)
        {
            _file.Report(entry.Place, $"'{parent.Name}' comes with '/{meant}'. Did you mean it? If not, choose a name that differs more.");
        }
        else if (entry.Value.Find("at") is { } places)
        {
            AddCopies(parent, path, entry.Value, places);
        }
        else
        {
            Create(path, entry.Value, parent);
        }
    }

    private void Change(SceneObject existing, ContentEntry entry)
    {
        _values.Places.Remember(existing, _file, entry.Place);
        if (entry.Value.Find("prefab") is { } prefab)
            _file.Report(prefab.Place, $"'{entry.Key}' exists already; remove it first to put a prefab in its place.");
        else
            Apply(existing, entry.Value, isNew: false);
    }

    private void AddCopies(SceneObject parent, string name, ContentNode body, ContentNode places)
    {
        if (places.IsEmpty)
            _file.Report(places.Place, "'at' needs a list of places, one for each copy.");
        var number = 0;
        foreach (var place in places.Items ?? [places])
        {
            var copyName = ++number == 1 ? name : $"{name} {number}";
            var copy = Create(copyName, body, parent);
            _copies.Add((parent, copyName));
            if (place.Text is null)
                Apply(copy, place, isNew: false);
            else
                _properties.SetPosition(copy, place);
        }
    }

    /// <summary>The inherited child whose name was probably meant but mistyped. <c>hand.l</c> is not taken for a mistyped <c>hand.r</c>.</summary>
    private static string? FindSlip(string name, SceneObject parent, int inherited)
    {
        if (inherited == 0 || name.Length < 4)
            return null;
        var meant = Suggestion.Closest(name, TreePaths.ChildNames(parent).Take(inherited));
        return meant is null || Stem(meant).SequenceEqual(Stem(name)) ? null : meant;

        static ReadOnlySpan<char> Stem(string text)
        {
            var stem = text.AsSpan().TrimEnd("0123456789 ");
            return stem.Length > 2 && stem[^2] is '.' or ' ' ? stem[..^2] : stem;
        }
    }

    private void AddComponent(SceneObject target, ContentEntry entry)
    {
        if (_loader.Types.Components.Find(entry.Key) is not { } type)
        {
            _file.Report(entry.Place, $"There is no component '{entry.Key}'.{Suggestion.For(entry.Key, _loader.Types.Components.Names)}");
            return;
        }
        Component? component = null;
        foreach (var present in target.Components)
        {
            if (present.GetType() == type)
                component = present;
        }
        if (component is null)
        {
            component = (Component)Activator.CreateInstance(type)!;
            target.Attach(component);
        }
        _values.Places.Remember(component, _file, entry.Place);
        if (!entry.Value.IsEmpty)
            _toFill.Add((component, entry.Value));
    }
}
