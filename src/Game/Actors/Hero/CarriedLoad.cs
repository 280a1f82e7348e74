using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows the goods of a storage, such as a backpack, as a pile.</summary>
public sealed class CarriedLoad : Component
{
    private const float PopTime = 0.22f;            // seconds until a new piece has its size
    private const float PopOver = 1.7f;             // how far a growing piece overshoots its size; 1.7 stands for a tenth

    [Authored] private ResourceStorage _resourceStorage = null!;
    [Authored] private List<Model> _pieces = [];    // from the lowest up
    [Authored] private ModelRecipe _log = null!;    // a piece of wood in the pile: the usual model of wood is a pile itself

    private float[] _sizes = [];                    // scale of each piece in content
    private float[] _grown = [];                    // how much of each piece is seen, from 0 to 1
    private (int Total, int Limit) _seen = (-1, 0);
    private int _count;

    protected override void OnCreated()
    {
        _sizes = [.. _pieces.Select(piece => piece.Transform.LocalScale.X)];
        _grown = new float[_pieces.Count];
    }

    protected override void OnEnabled()
    {
        Fill();
        for (var i = 0; i < _pieces.Count; i++)
            Show(i, i < _count ? 1 : 0);
    }

    protected override void OnUpdate()
    {
        if (_resourceStorage.EntityId.IsValid && _resourceStorage.Content is var bag && _seen != (bag.ResourcesTotal, bag.ResourcesLimit))
            Fill();
        for (var i = 0; i < _pieces.Count; i++)
        {
            var wanted = i < _count ? 1 : 0;
            if (_grown[i] != wanted)
                Show(i, Numbers.MoveTowards(_grown[i], wanted, World.Clock.DeltaTime / PopTime));
        }
    }

    /// <summary>Divides the pieces of the pile among the goods in the storage.</summary>
    private void Fill()
    {
        // A worker gets his id, and with it the contents of his bag, only after his object was created.
        if (!_resourceStorage.EntityId.IsValid)
            return;
        var bag = _resourceStorage.Content;
        _seen = (bag.ResourcesTotal, bag.ResourcesLimit);
        _count = bag.ResourcesLimit <= 0 ? 0 : Math.Min(_pieces.Count, (int)MathF.Ceiling((float)bag.ResourcesTotal / bag.ResourcesLimit * _pieces.Count));
        var (piece, sum) = (0, 0);
        foreach (var (type, amount) in bag.GetResources())
        {
            if (amount <= 0 || ResourceStorageContainer.IsCurrency(type) || ResourceStorageContainer.IsZeroPlaceResource(type))
                continue;
            sum += amount;
            for (; piece < _count && (piece + 0.5f) / _count * bag.ResourcesTotal <= sum; piece++)
                _pieces[piece].Shape = type == ResourceType.Wood ? _log : World.Content.Find<ModelRecipe>(type.ToString()) ?? _pieces[piece].Shape;
        }
    }

    private void Show(int piece, float grown)
    {
        _grown[piece] = grown;
        _pieces[piece].SceneObject.SetActive(grown > 0);
        var back = grown - 1;
        _pieces[piece].Transform.LocalScale = new Vector3(_sizes[piece] * Math.Max(0.01f, 1 + back * back * ((PopOver + 1) * back + PopOver)));
    }
}
