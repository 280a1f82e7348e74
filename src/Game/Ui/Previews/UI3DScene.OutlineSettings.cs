namespace Tidemark.Game;

public sealed partial class UI3DScene
{
    /// <summary>A soft line around what the preview shows.</summary>
    private sealed class OutlineSettings
    {
        [field: Authored] public float BlurSize { get; set; } = 6;
        [field: Authored] public Color Color { get; set; } = Color.White;
    }
}
