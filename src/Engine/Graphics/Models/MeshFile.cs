using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>Writes meshes of one material as bytes and reads them back.</summary>
internal static class MeshFile
{
    public static void Write(BinaryWriter writer, Mesh mesh)
    {
        writer.Write(mesh.Name);
        writer.Write(mesh.Vertices.Length);
        writer.Write(MemoryMarshal.AsBytes(mesh.Vertices.AsSpan()));
        writer.Write(mesh.Indices.Length);
        writer.Write(MemoryMarshal.AsBytes(mesh.Indices.AsSpan()));
        writer.Write(mesh.Shadow.Length);
        writer.Write(MemoryMarshal.AsBytes(mesh.Shadow.AsSpan()));
        writer.Write(mesh.Joints.Length);
        foreach (var joint in mesh.Joints)
        {
            writer.Write(joint.Name);
            writer.Write(joint.Parent);
            writer.Write(joint.Pivot.X);
            writer.Write(joint.Pivot.Y);
            writer.Write(joint.Pivot.Z);
        }
    }

    public static Mesh Read(BinaryReader reader)
    {
        var name = reader.ReadString();
        var vertices = new MeshVertex[reader.ReadInt32()];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(vertices.AsSpan()));
        var indices = new uint[reader.ReadInt32()];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(indices.AsSpan()));
        var shadow = new uint[reader.ReadInt32()];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(shadow.AsSpan()));
        var joints = new MeshJoint[reader.ReadInt32()];
        for (var i = 0; i < joints.Length; i++)
            joints[i] = new MeshJoint(reader.ReadString(), reader.ReadInt32(), new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()));
        return new Mesh(name, vertices, indices, joints: joints, shadow: shadow);
    }
}
