using System.Globalization;

namespace Tidemark.Game;

/// <summary>What a popup says and shows.</summary>
public sealed class MessageInfoData
{
    /// <summary>The text key of the first line; empty for none.</summary>
    public string NameKey { get; init; } = "";

    /// <summary>The text key of the second, bold line; empty for none.</summary>
    public string DescriptionKey { get; init; } = "";

    /// <summary>Completes the text of both lines together, for example with a number.</summary>
    public Func<CultureInfo, string, string>? Formatter { get; init; }

    /// <summary>Whether the popup is about a thing beside the hero. Such a popup waits until there is room for it. News that would come too late is dropped.</summary>
    public bool IsAboutPlace { get; init; }

    public Sprite? Icon { get; init; }
    public float IconScale { get; init; } = 1;

    /// <summary>What a bar in the popup shows, from 0 to 1. What the popup announces happens at 1.</summary>
    public Func<float>? Progress { get; init; }

    /// <summary>Lets the camera show a place when the player presses the button of the popup.</summary>
    public FocusCameraInfoAction? FocusCameraInfoAction { get; init; }
}
