namespace Tidemark.Engine;

/// <summary>
/// How a flat picture takes its colours from a <see cref="Material"/>. The comment on each way names the values of the material that it
/// reads.
/// </summary>
public enum Paint
{
    /// <summary>The picture's own colours.</summary>
    Plain,

    /// <summary>The red, green and blue parts of the picture take one colour each: <c>_OverlayRChannel</c>, <c>_OverlayGChannel</c>, <c>_OverlayBChannel</c>.</summary>
    Channels,

    /// <summary>From <c>_OverlayDarkestColor</c> to <c>_OverlayBrightestColor</c> by its brightness, as far as <c>_OverlayIntensity</c> says.</summary>
    Overlay,

    /// <summary>The picture's own colours from its bottom up to <c>_FillProgress</c>, above that <c>_InactiveFillColor</c>; over both <c>_OverlayColor</c> by <c>_OverlayIntensity</c>.</summary>
    Fill,

    /// <summary>A repeated picture in <c>_PatternColor</c> on <c>_BackgroundColor</c>, which both appear from 0 to 1 of <c>_Factor</c>.</summary>
    Pattern,

    /// <summary>The picture appears from its corners to its middle, as <c>_Fade</c> goes from 0 to 1.</summary>
    Closing,

    /// <summary>Shows only what the picture <c>_MaskTex</c> covers at the second texture coordinate.</summary>
    Masked,

    /// <summary>Only for <see cref="IGraphicsDevice.Copy"/>: blurs by <c>_Parameter</c>. Pass 0 only copies, 1 blurs upright and 2 across; 3 and 4 do the same, but wider.</summary>
    Blur,

    /// <summary>Only for <see cref="IGraphicsDevice.Copy"/>: puts a soft line in <c>_Color</c> and <c>_Size</c> pixels wide behind the picture, along <c>_Direction</c>.</summary>
    Halo,

    /// <summary>
    /// Only for <see cref="IGraphicsDevice.Copy"/>: clears a round hole of radius <c>_Radius</c> around <c>_Position</c>.
    /// <c>_Aspect</c> is the picture's width divided by its height.
    /// </summary>
    Reveal,

    /// <summary>Clouds where the picture is bright. They drift with <c>_Drift</c>, in seconds.</summary>
    Clouds,
}
