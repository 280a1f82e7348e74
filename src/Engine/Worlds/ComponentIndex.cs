namespace Tidemark.Engine;

/// <summary>All components by class, so that a search by type need not go through the scenes.</summary>
internal sealed class ComponentIndex
{
    private readonly Dictionary<Type, Shelf> _shelves = [];
    private readonly Dictionary<Type, List<Shelf>> _answers = [];
    private long _lastSerial;

    public void Add(Component component)
    {
        var type = component.GetType();
        if (!_shelves.TryGetValue(type, out var shelf))
        {
            _shelves.Add(type, shelf = new Shelf());
            foreach (var (asked, shelves) in _answers)
            {
                if (type.IsAssignableTo(asked))
                    shelves.Add(shelf);
            }
        }
        component.Serial = ++_lastSerial;
        shelf.Add(component);
    }

    public void Remove(Component component)
    {
        if (component.IndexSlot >= 0)
            _shelves[component.GetType()].Remove(component);
    }

    public T? First<T>(bool includeInactive) where T : class
    {
        Component? first = null;
        foreach (var shelf in ShelvesFor(typeof(T)))
        {
            foreach (var component in shelf.Components)
            {
                if (component is null || (!includeInactive && !component.SceneObject.IsActiveInHierarchy))
                    continue;
                if (first is null || component.Serial < first.Serial)
                    first = component;
                break;
            }
        }
        return first as T;
    }

    public void All<T>(List<T> results, bool includeInactive) where T : class
    {
        var start = results.Count;
        var shelves = ShelvesFor(typeof(T));
        foreach (var shelf in shelves)
        {
            foreach (var component in shelf.Components)
            {
                if (component is not null && (includeInactive || component.SceneObject.IsActiveInHierarchy))
                    results.Add((T)(object)component);
            }
        }
        if (shelves.Count > 1)
            results.Sort(start, results.Count - start, OldestFirst<T>.Order);
    }

    private List<Shelf> ShelvesFor(Type asked)
    {
        if (!_answers.TryGetValue(asked, out var shelves))
            _answers.Add(asked, shelves = GatherShelves(asked));
        return shelves;
    }

    // In a method of its own, as its closure would take memory at every call of ShelvesFor.
    private List<Shelf> GatherShelves(Type asked) => [.. _shelves.Where(entry => entry.Key.IsAssignableTo(asked)).Select(entry => entry.Value)];

    /// <summary>The components of one class, oldest first, with gaps where some have gone.</summary>
    private sealed class Shelf
    {
        private const int FewGaps = 32;
        private int _gaps;

        public List<Component?> Components { get; } = [];

        public void Add(Component component)
        {
            component.IndexSlot = Components.Count;
            Components.Add(component);
        }

        public void Remove(Component component)
        {
            Components[component.IndexSlot] = null;
            component.IndexSlot = -1;
            if (++_gaps < FewGaps || _gaps * 2 < Components.Count)
                return;
            Components.RemoveAll(static item => item is null);
            for (var i = 0; i < Components.Count; i++)
                Components[i]!.IndexSlot = i;
            _gaps = 0;
        }
    }

    private sealed class OldestFirst<T> : IComparer<T> where T : class
    {
        public static readonly OldestFirst<T> Order = new();

        public int Compare(T? x, T? y) => ((Component)(object)x!).Serial.CompareTo(((Component)(object)y!).Serial);
    }
}
