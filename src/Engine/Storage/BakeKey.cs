using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Tidemark.Engine;

/// <summary>Makes the keys of the <see cref="BakeCache"/>. Whatever changes a baked thing must change its key.</summary>
public static class BakeKey
{
    /// <param name="sources">The content and the values from which a thing is baked.</param>
    public static string Of(params ReadOnlySpan<object?> sources)
    {
        using var bytes = new MemoryStream();
        using (var writer = new BinaryWriter(bytes, Encoding.UTF8, leaveOpen: true))
        {
            writer.Write(typeof(BakeKey).Module.ModuleVersionId.ToByteArray());
            foreach (var source in sources)
                Write(writer, source);
        }
        return Convert.ToHexStringLower(SHA256.HashData(bytes.GetBuffer().AsSpan(0, (int)bytes.Length)).AsSpan(0, 16));
    }

    private static void Write(BinaryWriter writer, object? value)
    {
        switch (value)
        {
            case null:
                writer.Write((byte)0);
                break;
            case string text:
                writer.Write(text);
                break;
            case float number:
                writer.Write(number);
                break;
            case int number:
                writer.Write(number);
                break;
            case bool isOn:
                writer.Write(isOn);
                break;
            case Vector3 vector:
                writer.Write(vector.X);
                writer.Write(vector.Y);
                writer.Write(vector.Z);
                break;
            case Matrix4x4 place:
                writer.Write(MemoryMarshal.AsBytes(new ReadOnlySpan<Matrix4x4>(in place)));
                break;
            case Color color:
                writer.Write(color.R);
                writer.Write(color.G);
                writer.Write(color.B);
                break;
            case IDictionary map:
                Write(writer, map.Keys);
                Write(writer, map.Values);
                break;
            case IEnumerable list:
                foreach (var item in list)
                    Write(writer, item);
                writer.Write((byte)1);
                break;
            default:
                WriteRecord(writer, value);
                break;
        }
    }

    private static void WriteRecord(BinaryWriter writer, object value)
    {
        var type = value.GetType();
        if (AuthoredType.IsRecord(type))
        {
            foreach (var field in AuthoredType.Of(type).Fields)
                Write(writer, field.Info.GetValue(value));
        }
        else if (value is IConvertible)
        {
            writer.Write(Convert.ToString(value, CultureInfo.InvariantCulture)!);
        }
        else
        {
            // Values such as vectors and ranges.
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
                Write(writer, field.GetValue(value));
        }
    }
}
