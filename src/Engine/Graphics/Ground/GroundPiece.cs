namespace Tidemark.Engine;

/// <summary>What is drawn of one land.</summary>
/// <param name="Plants">Tufts and pebbles, too small to cast a shadow.</param>
/// <param name="Bushes">Strewn things that do.</param>
internal sealed record GroundPiece(Mesh Ground, Mesh? Plants, Mesh? Bushes)
{
    /// <summary>All lands change when one rises, and would stop the picture.</summary>
    public void Prepare(IGraphicsDevice device)
    {
        device.Prepare(Ground, castsShadow: true);
        if (Plants is not null)
            device.Prepare(Plants, castsShadow: false);
        if (Bushes is not null)
            device.Prepare(Bushes, castsShadow: true);
    }
}
