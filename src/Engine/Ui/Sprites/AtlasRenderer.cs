namespace Tidemark.Engine;

/// <summary>Stands in the world and shows pictures from an atlas.</summary>
public abstract class AtlasRenderer : Renderer
{
    /// <summary>About how many pixels show a metre at the camera's usual distance.</summary>
    protected const float PixelsPerMetre = 80;

    private const int MostBuilds = 3;
    private int _seenAtlas;

    protected DrawnSheet Sheet { get; } = new();
    protected bool IsStale { get; private set; } = true;

    /// <summary>The atlas that holds the pictures; null where nothing is drawn.</summary>
    protected abstract Atlas? Atlas { get; }

    private int AtlasVersion => Atlas?.Version ?? 0;

    /// <summary>Lets the shape be built anew before it is drawn again.</summary>
    public void MarkShape() => IsStale = true;

    protected internal override void PlaceShapes()
    {
        var isBuilt = false;
        // A new picture may need a larger atlas, and then the shape is built again.
        for (var build = 0; build < MostBuilds && (IsStale || _seenAtlas != AtlasVersion); build++)
        {
            _seenAtlas = AtlasVersion;
            Sheet.Mesh.Clear();
            Build();
            Sheet.Texture = Atlas?.Texture;
            IsStale = false;
            isBuilt = true;
        }
        if (isBuilt)
        {
            // Hidden and shown again, the sheet takes its bounds from the new shape.
            Hide(Sheet);
            Show(Sheet);
        }
        base.PlaceShapes();
    }

    /// <summary>Fills the empty mesh of the sheet.</summary>
    protected abstract void Build();

    protected void Change<T>(ref T field, T value, bool isSeen = true)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        IsStale |= isSeen;
    }
}
