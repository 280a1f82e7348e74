using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A turning point of a model. Parents are listed before their children; joint 0 is the model itself.</summary>
public sealed record MeshJoint(string Name, int Parent, Vector3 Pivot);
