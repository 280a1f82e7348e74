namespace Tidemark.Engine;

/// <summary>How a flat picture takes its colours from a <see cref="Material"/>. Names such as <c>_Fade</c> are values of the material.</summary>
public enum Paint
{
    /// <summary>The picture's own colours.</summary>
    Plain,

    /// <summary>The red, green and blue parts of the picture take one colour each: <c>_OverlayRChannel</c>, <c>_OverlayGChannel</c>, <c>_OverlayBChannel</c>.</summary>
    Channels,

    /// <summary>Colours from <c>_OverlayDarkestColor</c> to <c>_OverlayBrightestColor</c> by the picture's brightness, mixed in by <c>_OverlayIntensity</c>.</summary>
    Overlay,

    /// <summary>Above the height <c>_FillProgress</c> the picture is <c>_InactiveFillColor</c>. Then <c>_OverlayColor</c> is mixed into all of it, as far as <c>_OverlayIntensity</c> says.</summary>
    Fill,

    /// <summary>A repeated picture in <c>_PatternColor</c> on <c>_BackgroundColor</c>. It appears as <c>_Factor</c> goes from 0 to 1.</summary>
    Pattern,

    /// <summary>The picture appears from its corners to its middle, as <c>_Fade</c> goes from 0 to 1.</summary>
    Closing,

    /// <summary>Shows the picture only where the mask <c>_MaskTex</c> is solid. The mask has texture coordinates of its own.</summary>
    Masked,

    /// <summary>Only for <see cref="IGraphicsDevice.Copy"/>: blurs by <c>_Parameter</c>. Pass 0 only copies, 1 blurs upright and 2 across; 3 and 4 do the same, but wider.</summary>
    Blur,

    /// <summary>
    /// Only for <see cref="IGraphicsDevice.Copy"/>: draws a soft outline around what the picture shows, in <c>_Color</c> and <c>_Size</c> pixels wide.
    /// A whole outline takes two copies: one draws its upper and lower parts, the other its left and right ones. <c>_Direction</c> says which.
    /// </summary>
    Halo,

    /// <summary>
    /// Only for <see cref="IGraphicsDevice.Copy"/>: clears a round hole of radius <c>_Radius</c> around <c>_Position</c>.
    /// <c>_Aspect</c> is the picture's width divided by its height.
    /// </summary>
    Reveal,

    /// <summary>Clouds where the picture is bright. They drift with the time, which <c>_Drift</c> holds in seconds.</summary>
    Clouds,
}
