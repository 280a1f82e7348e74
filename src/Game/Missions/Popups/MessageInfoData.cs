using System.Globalization;

namespace Tidemark.Game;

/// <summary>What a popup says and shows.</summary>
public sealed class MessageInfoData
{
    /// <summary>The text key of the first line; empty for none.</summary>
    public string NameKey { get; init; } = "";

    /// <summary>The text key of the second, bold line; empty for none.</summary>
    public string DescriptionKey { get; init; } = "";

    /// <summary>Completes the text, for example with a number.</summary>
    public Func<CultureInfo, string, string>? Formatter { get; init; }

    /// <summary>Whether the popup tells of what lies before the hero, and not of what has just happened. So it may come late.</summary>
    public bool IsAboutPlace { get; init; }

    public Sprite? Icon { get; init; }
    public float IconScale { get; init; } = 1;

    /// <summary>How near the announced thing is: from 0 up to 1, when it happens. A bar shows this, so that the player can still walk away. Without it there is no bar.</summary>
    public Func<float>? Progress { get; init; }

    /// <summary>What the button of the popup shows; none without a button.</summary>
    public FocusCameraInfoAction? FocusCameraInfoAction { get; init; }
}
