using System.Numerics;

namespace Tidemark.Game;

/// <summary>Places objects in an even row.</summary>
public sealed class Aligner : Component
{
    [Authored] private Transform? _itemTemplate;
    [Authored] private int _multiplications;
    [Authored] private float _margin = 1;
    [Authored] private Vector3 _axis = Vector3.UnitX;
    [Authored] private List<Transform> _items = [];

    public void Align()
    {
        for (var i = 0; i < _items.Count; i++)
            _items[i].LocalPosition = _axis * (_margin * (i - (_items.Count - 1) / 2f));
    }

    protected override void OnStarted()
    {
        if (_items.Count > 0 || _itemTemplate is null || _multiplications <= 0)
            return;
        for (var i = 0; i < _multiplications; i++)
            _items.Add(World.Instantiate(_itemTemplate, Transform));
        Align();
    }
}
