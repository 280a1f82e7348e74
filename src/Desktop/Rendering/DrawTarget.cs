namespace Tidemark.Desktop.Rendering;

/// <summary>Where a picture goes: the window, or a picture in memory.</summary>
/// <param name="Framebuffer">0 is the window.</param>
/// <param name="HasDepths">Whether the world can be drawn right into the target. Otherwise it is drawn elsewhere and copied.</param>
internal readonly record struct DrawTarget(uint Framebuffer, int Width, int Height, bool HasDepths = false);
