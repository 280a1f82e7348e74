using System.Numerics;

namespace Tidemark.Game;

/// <summary>The mark on a button behind which something new waits.</summary>
internal sealed class NewsBadge
{
    private const float Time = 0.2f;                        // seconds

    private readonly Group _canvas;

    public NewsBadge(Group canvas)
    {
        _canvas = canvas;
        (canvas.Alpha, canvas.Transform.LocalScale) = (0, Vector3.Zero);
    }

    public bool IsShown
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value)
                _canvas.ShowCanvasGroup(Time, Time);
            else
                _canvas.HideCanvasGroup(0, Time);
        }
    }
}
