namespace Tidemark.Engine;

/// <summary>What is drawn of one land.</summary>
/// <param name="Plants">Tufts and pebbles, too small to cast a shadow.</param>
/// <param name="Bushes">Strewn plants that are large enough to cast one.</param>
internal sealed record GroundPiece(Mesh Ground, Mesh? Plants, Mesh? Bushes)
{
    /// <summary>Hands the meshes to the device early: all lands change when one rises, and the picture would stop for that.</summary>
    public void Prepare(IGraphicsDevice device)
    {
        device.Prepare(Ground, castsShadow: true);
        if (Plants is not null)
            device.Prepare(Plants, castsShadow: false);
        if (Bushes is not null)
            device.Prepare(Bushes, castsShadow: true);
    }
}
