using System.Globalization;

namespace Tidemark.Game;

/// <summary>The direction in which one character is read.</summary>
public readonly record struct UnicodeTableRecord(int Code, BidirectionalCategory BidirectionalCategory)
{
    /// <summary>Reads a line of the Unicode character database.</summary>
    public static UnicodeTableRecord Parse(string line)
    {
        var fields = line.Split(';');
        return new UnicodeTableRecord(int.Parse(fields[0], NumberStyles.HexNumber, CultureInfo.InvariantCulture), fields[4] switch
        {
            "L" => BidirectionalCategory.LeftToRight,
            "R" => BidirectionalCategory.RightToLeft,
            "AL" => BidirectionalCategory.RightToLeftArabic,
            _ => BidirectionalCategory.Undefined,
        });
    }

    public static UnicodeTableRecord Read(BinaryReader reader) => new(reader.ReadInt32(), (BidirectionalCategory)reader.ReadByte());

    public void Write(BinaryWriter writer)
    {
        writer.Write(Code);
        writer.Write((byte)BidirectionalCategory);
    }
}
