using System.Numerics;

namespace Tidemark.Game;

// How pickups wait on the ground until the hero has room.
public sealed partial class Resource
{
    private const int MostInHeap = 3;                   // pieces of one kind that may lie around while the hero has no room

    /// <summary>Called when the hero leaves the level. Goods that he has knocked loose are kept for him, as they would soon vanish.</summary>
    public void StayBehind()
    {
        if (IsVanishing && !WasCollected)
            StaysForHim();
    }

    /// <summary>If the hero has no room and too many pickups of a kind lie around, this one takes in the oldest.</summary>
    protected override void HeapUp()
    {
        if (WasCollected || !IsOwed && !IsLoose)
            return;
        var (pieces, oldest) = (0, default(Resource));
        foreach (var piece in ResourceFactory.Instance.ActiveProducts)
        {
            if (piece == this || piece.WasCollected || !IsOfOneHeapWith(piece))
                continue;
            oldest ??= piece;
            pieces++;
        }
        if (oldest is null || pieces < MostInHeap || !IsOwed && MayFit)
            return;
        _amount += oldest._amount;
        oldest.FlyTo(Transform);
    }

    private void WaitHere()
    {
        StayHere(Paymaster.Leave(this));
        HeapUp();
    }

    /// <summary>Whether the player has knocked the pickup loose, and it would vanish after a while.</summary>
    private bool IsLoose => !_isByWorker && IsVanishing && IsReadyToCollect();

    /// <summary>Whether the hero has room for at least a part of these goods.</summary>
    private bool MayFit => Location.Instance?.PlayerCharacter?.ResourceCollector.CountRoomFor(Type) != 0;

    private bool IsOfOneHeapWith(Resource piece) => piece.IsThrownAway == IsThrownAway && piece._resourceMaterial.GoldenSet == _resourceMaterial.GoldenSet
        && (IsOwed ? piece.IsOwedWith(this)
            : !piece.IsOwed && piece.IsLoose && (piece.Type, piece.Placement) == (Type, Placement) && Vector3.Distance(piece.Transform.Position, Transform.Position) < Debt.HeapSize);
}
