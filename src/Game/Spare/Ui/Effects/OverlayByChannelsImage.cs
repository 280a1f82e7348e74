namespace Tidemark.Game;

/// <summary>An image whose red, green and blue parts each get a colour of their own.</summary>
public sealed class OverlayByChannelsImage : Image
{
    private static readonly PropertyId Red = "_OverlayRChannel";
    private static readonly PropertyId Green = "_OverlayGChannel";
    private static readonly PropertyId Blue = "_OverlayBChannel";

    [Authored] private Color _overlayGChannel = Color.White;
    [Authored] private Color _overlayBChannel = Color.White;

    private readonly Material _ownMaterial = new() { Name = "Channels", Paint = Paint.Channels };

    public Color OverlayRChannel
    {
        get => Color;
        set
        {
            if (Color == value)
                return;
            Color = value;
            MarkMaterial();
        }
    }

    public Color OverlayGChannel { get => _overlayGChannel; set => Repaint(ref _overlayGChannel, value); }
    public Color OverlayBChannel { get => _overlayBChannel; set => Repaint(ref _overlayBChannel, value); }

    // The colours come with the material, so the shape stays white.
    protected override void Build(UiMesh mesh)
    {
        var start = mesh.Vertices.Count;
        base.Build(mesh);
        var corners = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(mesh.Vertices)[start..];
        foreach (ref var corner in corners)
            corner.Color = Color.White;
        MarkMaterial();
    }

    protected override Material Drawn(Material? given)
    {
        _ownMaterial.Set(Red, Color.WithAlpha(1));
        _ownMaterial.Set(Green, _overlayGChannel);
        _ownMaterial.Set(Blue, _overlayBChannel);
        return _ownMaterial;
    }
}
