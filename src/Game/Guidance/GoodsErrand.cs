namespace Tidemark.Game;

/// <summary>Leads the hero to goods that he lacks, or to what they are made of.</summary>
internal sealed class GoodsErrand
{
    private const float PickTime = 1.5f;                    // seconds until the hero has picked up what a felled tree gave

    private (Transform? Tree, double Time) _upright;        // the tree to which the hero was sent last, and the time at which it was last known to stand

    /// <summary>Where the hero goes next to have goods made: to what the factory lacks, or to the factory.</summary>
    /// <param name="count">How many of the goods the hero needs.</param>
    /// <param name="present">The place to which the hero is on his way.</param>
    public Transform FindNextPlace(BaseProcessingFactory factory, int count, Transform? present) =>
        factory is not BaseResourceProcessingFactory { TakesGoods: true } mill ? FarmWork.FindNextPlace(factory, count, present)
        : (MillWork.FindLack(mill) is { ResourceType: var source } && MillWork.CountWanted(mill, source, count) is var wanted
            ? FindGoods(source, Math.Min(mill.FromCount, wanted), wanted, present) : null)
        ?? MillWork.FindPad(mill, count, present);

    /// <summary>Where the hero goes next for goods of this kind; none when the hero has enough, or can get no more now.</summary>
    /// <param name="least">With fewer pieces than this the hero waits for trees to grow back.</param>
    /// <param name="enough">How many pieces the hero can use in all. Once he has them, he gathers no more.</param>
    /// <param name="present">The place to which the hero is on his way.</param>
    public Transform? FindGoods(ResourceType type, int least, int enough, Transform? present)
    {
        var owned = GameSaveData.Current.Backpack.GetResource(type);
        var canFetch = BagRoom.IsWorthAWalk(type, enough - owned) || owned < least && BagRoom.IsWorthAWalk(type, least - owned);
        // A backpack full of the raw goods does not matter: the hero gets rid of them at the factory.
        if (owned >= enough || !canFetch && !(Mills.Find(type) is { } maker && MillWork.MakesRoom(maker, enough - owned)))
            return null;
        // The hero first picks up what the felled tree gave: it may be enough.
        if (IsPickingUp(type, present))
            return present;
        var place = FindSource(type, enough - owned, present);
        var tree = place?.GetComponentInParent<BaseResourceEmitter>();
        if (tree is { Health: > 0 })
            _upright = (place, World.Current.Clock.Time);
        // While the trees grow back, the hero brings what he has.
        return owned >= least && tree is { Health: <= 0 } && !Nearest.IsReadyInTime(tree) ? null : place;
    }

    private bool IsPickingUp(ResourceType type, Transform? present) => present == _upright.Tree && World.Current.Clock.Time < _upright.Time + PickTime
        && present.IsAlive() && present.GetComponentInParent<ResourceEmitter>() is { Health: <= 0 } tree && tree.ResourceType == type;

    private Transform? FindSource(ResourceType type, int count, Transform? present)
    {
        // A hero who is about to gather turns to stored goods only if these are much nearer.
        if (BagRoom.Count(type) > 0 && Nearest.Store(type, count, present) is { } store
            && (!present.IsAlive() || present.GetComponentInParent<ResourceEmitter>() is null || Nearest.IsWorthATurn(store, present)))
            return store;
        return Nearest.Goods(type, present) ?? (Nearest.Factory(type) is { } factory ? FindNextPlace(factory, count, present) : null);
    }
}
