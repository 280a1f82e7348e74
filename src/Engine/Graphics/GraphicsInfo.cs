namespace Tidemark.Engine;

/// <summary>What draws the game, for reports. A value that is not known is empty or 0.</summary>
/// <param name="Version">The interface by which the game draws, such as OpenGL 4.5.</param>
/// <param name="Memory">In megabytes.</param>
/// <param name="ShaderLevel">Ten times the version of the shaders that the graphics card understands.</param>
public sealed record GraphicsInfo(string Vendor = "", string Version = "", int Memory = 0, int ShaderLevel = 0, bool IsMultiThreaded = false);
