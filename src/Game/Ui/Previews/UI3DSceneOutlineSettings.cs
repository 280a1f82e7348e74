namespace Tidemark.Game;

/// <summary>A soft line around what a preview shows.</summary>
public sealed class UI3DSceneOutlineSettings
{
    [field: Authored] public float BlurSize { get; set; } = 6;
    [field: Authored] public Color Color { get; set; } = Color.White;
}
