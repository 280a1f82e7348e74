namespace Tidemark.Engine;

/// <summary>A piece of the level's ground that lies under the sea while its object is switched off.</summary>
public sealed class Land : GroundRenderer
{
    [Authored(IsMain = true)] private string _piece = "";

    private GroundPiece? _shown;

    /// <summary>The name of the land in the ground's file.</summary>
    public string Piece => _piece;

    /// <summary>Whether the land is coming up with the wave.</summary>
    internal bool IsRising
    {
        set
        {
            foreach (var shape in Shapes)
                ((DrawnMesh)shape).RisesWithWave = value;
        }
    }

    /// <summary>Begins to work out in the background how the ground will look with this land.</summary>
    public void Prepare() => FindGround()?.Prepare(this);

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        FindGround()?.MarkChanged();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        FindGround()?.MarkChanged();
    }

    internal void Show(GroundPiece? piece)
    {
        if (piece == _shown)
            return;
        _shown = piece;
        HideAll();
        if (piece is null)
            return;
        ShowPiece(piece);
        PlaceShapes();
    }

    private Ground? FindGround() => World.FindAll<Ground>(includeInactive: true).Find(ground => ground.SceneObject.Scene == SceneObject.Scene);
}
