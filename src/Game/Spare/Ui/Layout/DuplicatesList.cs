using System.Collections;

namespace Tidemark.Game;

/// <summary>A list of equal widgets, copied from the first one.</summary>
public abstract class DuplicatesList<T> : Component, IEnumerable<T> where T : Component
{
    [Authored(IsMain = true)] private List<T> _items = [];

    public int Count => _items.Count;
    public T this[int n] => _items[n];

    /// <param name="total">At least 1.</param>
    /// <param name="isFirstItemProcessedLast">Whether the first item is set up last, so that the others are copied from it unchanged.</param>
    public void Init(int total, Action<T, int>? initItemFunc, bool isFirstItemProcessedLast = false)
    {
        var first = _items[0];
        if (!isFirstItemProcessedLast)
            initItemFunc?.Invoke(first, 0);
        for (var i = 1; i < total; i++)
        {
            if (i == _items.Count)
                _items.Add(World.Instantiate(first, first.Transform.Parent));
            initItemFunc?.Invoke(_items[i], i);
        }
        if (isFirstItemProcessedLast)
            initItemFunc?.Invoke(first, 0);
        while (_items.Count > total)
        {
            World.Destroy(_items[total].SceneObject);
            _items.RemoveAt(total);
        }
    }

    public IEnumerator<T> GetEnumerator() => _items.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected override void OnCreated()
    {
        if (_items.Count == 0)
            Log.Error($"{Name}: Set at least 1 item for Duplicates List to clone from!");
    }
}
