namespace Tidemark.Engine;

/// <summary>Shows pieces of the ground.</summary>
public abstract class GroundRenderer : Renderer
{
    private protected void ShowPiece(GroundPiece piece)
    {
        ShowMesh(piece.Ground);
        if (piece.Plants is not null)
            ShowMesh(piece.Plants).CastsShadow = false;
        if (piece.Bushes is not null)
            ShowMesh(piece.Bushes);
    }
}
