using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A joint, about which some parts of a model turn. Parents are listed before their children; joint 0 is the model itself.</summary>
public sealed record MeshJoint(string Name, int Parent, Vector3 Pivot);
