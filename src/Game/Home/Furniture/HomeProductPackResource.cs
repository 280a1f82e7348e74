using System.Numerics;

namespace Tidemark.Game;

/// <summary>A small copy of a new piece for the home, to be picked up. The piece itself belongs to the player already.</summary>
public sealed class HomeProductPackResource : FakeResource
{
    private const float Size = 0.5f;

    [Authored] private Transform _place = null!;
    [Authored] private Model _look = null!;

    private HomeProduct? _homeProduct;
    private bool _isKnown;

    /// <param name="isKnown">Whether the player knows what he gets. Otherwise the hero holds the piece up.</param>
    public static HomeProductPackResource Create(HomeProduct product, bool isKnown)
    {
        var pack = (HomeProductPackResource)Create(FakeResourceType.HomeProductPack, product.Transform.Position);
        (pack._homeProduct, pack._isKnown) = (product, isKnown);
        product.Transform.SetParent(pack._place, keepWorldPlacement: false);
        (product.Transform.LocalPosition, product.Transform.LocalScale) = (Vector3.Zero, new Vector3(Size));
        return pack;
    }

    /// <summary>Creates a pack away from home, where pieces exist only as models.</summary>
    public static HomeProductPackResource Create(string id, Vector3 position)
    {
        var pack = (HomeProductPackResource)Create(FakeResourceType.HomeProductPack, position);
        (pack._look.Shape, pack._isKnown) = (World.Current.Content.Find<ModelRecipe>(id), false);
        return pack;
    }

    public override void Destroy()
    {
        if (_homeProduct.IsAlive())
        {
            _homeProduct.Transform.LocalScale = Vector3.One;
            _homeProduct.Destroy();
        }
        (_homeProduct, _look.Shape) = (null, null);
        base.Destroy();
    }

    /// <summary>The hero holds up a surprise, but not in a fight or during another great moment.</summary>
    protected override BaseResourceCollectAction? FindCollectAction() => _isKnown || !Eye.IsFree(MomentRank.Find, Attention.Danger) ? null : base.FindCollectAction();

    protected override void OnCollected(Transform target)
    {
        base.OnCollected(target);
        GameSession.Instance?.OnNewHomeItemCountChange(true);
    }
}
