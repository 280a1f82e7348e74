using System.Reflection;

namespace Tidemark.Engine;

/// <summary>One field that content may set.</summary>
internal sealed class AuthoredField(FieldInfo info)
{
    private readonly AuthoredAttribute _mark = info.GetCustomAttribute<AuthoredAttribute>()!;

    // Looked up when first needed: asking about the type of a field may lead back to the type that holds it.
    private bool? _isRequired;
    private bool? _holdsRecords;
    private ValueShape? _shape;

    public FieldInfo Info { get; } = info;
    public Type Type => Info.FieldType;

    /// <summary>The name in content files.</summary>
    public string Name { get; } = NameInFiles(info.Name);

    public bool IsMain => _mark.IsMain;

    public Type? Names => _mark.Names;

    /// <summary>Whether the field has a reference type and must not be null.</summary>
    public bool IsRequired => _isRequired ??= !Type.IsValueType && new NullabilityInfoContext().Create(Info).WriteState == NullabilityState.NotNull;

    /// <summary>Whether files change the present value instead of replacing it: records and maps.</summary>
    public bool CanBeChanged => Shape is ValueShape.Record or ValueShape.Map;

    /// <summary>For a field of a reference type: whether an empty value in a file sets it to null. If a required field is still null in the end, <see cref="OpenEnds"/> reports it.</summary>
    public bool CanBeNothing => !Type.IsValueType && (!IsRequired || Shape is ValueShape.Reference or ValueShape.File);

    public bool IsMap => Shape == ValueShape.Map;

    /// <summary>Whether the value is a record, or a list or map of them.</summary>
    public bool HoldsRecords => _holdsRecords ??= ValueShapes.Of(ValueShapes.ItemOf(Type)) == ValueShape.Record;

    private ValueShape Shape => _shape ??= ValueShapes.Of(Nullable.GetUnderlyingType(Type) ?? Type);

    private static string NameInFiles(string field)
    {
        // An automatic property keeps its value in a field called <Name>k__BackingField.
        var name = field.StartsWith('<') ? field[1..field.IndexOf('>')] : field.TrimStart('_');
        return char.ToLowerInvariant(name[0]) + name[1..];
    }
}
