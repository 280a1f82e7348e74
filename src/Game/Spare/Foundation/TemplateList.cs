namespace Tidemark.Game;

/// <summary>Keeps a number of copies of a template below its object.</summary>
public abstract class TemplateList<T> : Component where T : Component
{
    [Authored(IsMain = true)] private T _source = null!;

    private readonly List<T> _elements = [];

    public int Count => _elements.Count;

    public T this[int index] => _elements[index];

    /// <summary>Creates or removes copies until their number is right.</summary>
    public void Init(int count, Action<T, int>? action = null)
    {
        for (var i = 0; i < count; i++)
        {
            if (i == _elements.Count)
                AddElement();
            action?.Invoke(_elements[i], i);
        }
        while (_elements.Count > count)
            RemoveElementAt(_elements.Count - 1);
    }

    public T AddElement(Action<T>? action = null)
    {
        var element = World.Instantiate(_source, Transform);
        _elements.Add(element);
        action?.Invoke(element);
        return element;
    }

    public void RemoveElement(T element)
    {
        _elements.Remove(element);
        World.Destroy(element.SceneObject);
    }

    public void RemoveElementAt(int index)
    {
        World.Destroy(_elements[index].SceneObject);
        _elements.RemoveAt(index);
    }
}
