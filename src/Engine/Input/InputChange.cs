using System.Numerics;

namespace Tidemark.Engine;

/// <summary>One thing that a device did, waiting for the next tick.</summary>
internal readonly record struct InputChange(InputChangeKind Kind, Key Key = Key.None, PointerChange Pointer = default, int Stick = 0, Vector2 Tilt = default, string Text = "");
