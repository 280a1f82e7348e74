using System.Numerics;

namespace Tidemark.Game;

/// <param name="source">Where in the level the experience came from, such as the place of a beaten enemy.</param>
public delegate void XPUpdateAction(int xp, int previousLevel, int level, Vector3? source);
