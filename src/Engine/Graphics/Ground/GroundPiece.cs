namespace Tidemark.Engine;

/// <summary>The meshes of one land.</summary>
/// <param name="Plants">Tufts and pebbles, too small to cast a shadow.</param>
/// <param name="Bushes">Strewn plants that cast a shadow.</param>
internal sealed record GroundPiece(Mesh Ground, Mesh? Plants, Mesh? Bushes)
{
    /// <summary>Hands the meshes to the device early, or the picture would stop when they are first shown.</summary>
    public void Prepare(IGraphicsDevice device)
    {
        device.Prepare(Ground, castsShadow: true);
        if (Plants is not null)
            device.Prepare(Plants, castsShadow: false);
        if (Bushes is not null)
            device.Prepare(Bushes, castsShadow: true);
    }
}
