namespace Tidemark.Engine;

/// <summary>One stroke or area of a sign.</summary>
public sealed class SignPath
{
    [Authored(IsMain = true)] private PathData _path;
    [Authored] private float _stroke;
    [Authored] private bool _isFilled;
    [Authored] private bool _cuts;
    [Authored] private float _soft;
    [Authored] private Color _color = Color.White;

    public PathData Path => _path;

    /// <summary>The width of the line; 0 fills the path instead.</summary>
    public float Stroke => _stroke;

    public bool IsFilled => _isFilled || _stroke == 0;

    /// <summary>Whether the path is cut out of the sign as drawn so far.</summary>
    public bool Cuts => _cuts;

    /// <summary>How far the edge of the shape fades out; 0 for a crisp one.</summary>
    public float Soft => _soft;

    /// <summary>White takes the colour of the widget; others are mixed with it.</summary>
    public Color Color => _color;
}
