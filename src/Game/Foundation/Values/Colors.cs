namespace Tidemark.Game;

public static class Colors
{
    /// <summary>The start colour of white things that fade in.</summary>
    public static readonly Color TransparentWhite = new(1, 1, 1, 0);

    public static readonly Color TransparentBlack = new(0, 0, 0, 0);
}
