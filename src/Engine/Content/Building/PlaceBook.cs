namespace Tidemark.Engine;

/// <summary>Remembers where objects, components and records are written, for mistakes that show only when everything is read.</summary>
internal sealed class PlaceBook
{
    private readonly Dictionary<object, (ContentFile File, ContentPlace Place)> _places = new(ReferenceEqualityComparer.Instance);

    /// <summary>A later place replaces an earlier one: content may name a thing again to change it.</summary>
    public void Remember(object made, ContentFile file, ContentPlace place) => _places[made] = (file, place);

    public (ContentFile File, ContentPlace Place)? Find(object made) => _places.TryGetValue(made, out var found) ? found : null;

    /// <summary>Where the component is written, or else its object or the nearest parent.</summary>
    public (ContentFile File, ContentPlace Place)? FindNearest(Component component)
    {
        var found = Find(component);
        for (var level = component.Transform; found is null && level is not null; level = level.Parent)
            found = Find(level.SceneObject);
        return found;
    }
}
