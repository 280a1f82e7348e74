using System.Numerics;

namespace Tidemark.Game;

// Lying there until he has room.
public sealed partial class Resource
{
    private const int MostInHeap = 3;                   // pieces that are seen

    /// <summary>Its level ends.</summary>
    public void StayBehind()
    {
        if (IsVanishing && !WasCollected)
            StaysForHim();
    }

    /// <summary>Who goes on felling with a full backpack loses nothing, but the ground stays clear: one piece for another goes into this one.</summary>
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

    /// <summary>The player has knocked it loose a moment ago.</summary>
    private bool IsLoose => !_isByWorker && IsVanishing && IsReadyToCollect();

    /// <summary>He may yet take it, piece by piece.</summary>
    private bool MayFit => Location.Instance?.PlayerCharacter?.ResourceCollector.CountRoomFor(Type) != 0;

    private bool IsOfOneHeapWith(Resource piece) => piece.IsThrownAway == IsThrownAway && piece._resourceMaterial.GoldenSet == _resourceMaterial.GoldenSet
        && (IsOwed ? piece.IsOwedWith(this)
            : !piece.IsOwed && piece.IsLoose && (piece.Type, piece.Placement) == (Type, Placement) && Vector3.Distance(piece.Transform.Position, Transform.Position) < Debt.HeapSize);
}
