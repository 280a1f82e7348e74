namespace Tidemark.Game;

/// <summary>The pieces of which paths on the grid map are made.</summary>
public enum UIMapRoadType
{
    Empty = 0,
    Horizontal = 1,
    Vertical = 2,
    Cross = 3,
    TurlLeftDown = 4,
    TurlRightDown = 5,
    TurlLeftUp = 6,
    TurlRightUp = 7,
    ExitDown = 8,
    ExitUp = 9,
    ExitLeft = 10,
    ExitRight = 11,
    EndDown = 12,
    EndUp = 13,
    EndLeft = 14,
    EndRight = 15,
}
