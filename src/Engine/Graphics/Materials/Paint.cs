namespace Tidemark.Engine;

/// <summary>How a flat picture takes its colours from a <see cref="Material"/>. The values that each reads stand beside it.</summary>
public enum Paint
{
    /// <summary>The picture's own colours.</summary>
    Plain,

    /// <summary>The red, green and blue parts of the picture take one colour each: <c>_OverlayRChannel</c>, <c>_OverlayGChannel</c>, <c>_OverlayBChannel</c>.</summary>
    Channels,

    /// <summary>From <c>_OverlayDarkestColor</c> to <c>_OverlayBrightestColor</c> by its brightness, as far as <c>_OverlayIntensity</c> says.</summary>
    Overlay,

    /// <summary>Own colours up to <c>_FillProgress</c>, then <c>_InactiveFillColor</c>; over both <c>_OverlayColor</c> by <c>_OverlayIntensity</c>.</summary>
    Fill,

    /// <summary>A repeated picture in <c>_PatternColor</c> on <c>_BackgroundColor</c>, which both appear from 0 to 1 of <c>_Factor</c>.</summary>
    Pattern,

    /// <summary>Closes from the edges to the middle with <c>_Fade</c>.</summary>
    Closing,

    /// <summary>Shows only what the picture <c>_MaskTex</c> covers at the second texture coordinate.</summary>
    Masked,

    /// <summary>For copies: softer with each pass, as far as <c>_Parameter</c> says. Pass 0 only copies, 1 and 2 are the two directions, and so are 3 and 4 with a rounder spread.</summary>
    Blur,

    /// <summary>For copies: puts a soft line in <c>_Color</c> and <c>_Size</c> pixels wide behind the picture, along <c>_Direction</c>.</summary>
    Halo,

    /// <summary>For copies: clears a round hole at <c>_Position</c>, <c>_Radius</c> wide, in a picture whose sides are as <c>_Aspect</c>.</summary>
    Reveal,

    /// <summary>Clouds where the picture is bright. They drift with <c>_Drift</c>, in seconds.</summary>
    Clouds,
}
