namespace Tidemark.Game;

/// <summary>Shows one of several looks of a figure.</summary>
public sealed class RandomObjectSelector : Component
{
    [Authored(IsMain = true)] private SceneObject[] _objects = [];

    public int Index
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < _objects.Length; i++)
                _objects[i].SetActive(i == value);
        }
    }

    /// <summary>Picks a look by chance.</summary>
    public void Initialize()
    {
        if (_objects.Length > 0)
            Index = World.Random.Range(0, _objects.Length);
    }
}
