namespace Tidemark.Game;

// Lying there until he has room.
public sealed partial class Resource
{
    private const int MostPieces = 10;                  // of one heap that are seen

    /// <summary>Its level ends.</summary>
    public void StayBehind()
    {
        if (IsVanishing && !WasCollected)
            StaysForHim();
    }

    private void WaitHere()
    {
        StayHere(Paymaster.Leave(this));
        HeapUp();
    }

    /// <summary>Who goes on felling with a full backpack loses nothing, but the ground stays clear: one piece for another goes into this one.</summary>
    private void HeapUp()
    {
        var (pieces, oldest) = (0, default(Resource));
        foreach (var piece in ResourceFactory.Instance.ActiveProducts)
        {
            if (piece == this || !piece.IsOwedWith(this) || piece.WasCollected || piece.IsThrownAway || piece._resourceMaterial.GoldenSet != _resourceMaterial.GoldenSet)
                continue;
            oldest ??= piece;
            pieces++;
        }
        if (oldest is null || pieces < MostPieces)
            return;
        _amount += oldest._amount;
        oldest.FlyTo(Transform);
    }
}
