using System.Numerics;

namespace Tidemark.Game;

public sealed partial class SplashTransition
{
    private sealed class ViewData
    {
        [field: Authored] public Sprite? Pattern { get; private set; }
        [field: Authored] public Vector2 PatternResolution { get; private set; } = new(128);
        [field: Authored] public Color PatternColor { get; private set; } = Color.White;
        [field: Authored] public Color BackgroundColor { get; private set; }
    }
}
