using System.Reflection;

namespace Tidemark.Engine;

/// <summary>One field that content may set.</summary>
internal sealed class AuthoredField(FieldInfo info)
{
    private bool? _isRequired;

    public FieldInfo Info { get; } = info;
    public Type Type => Info.FieldType;

    /// <summary>The name in content files.</summary>
    public string Name { get; } = NameInFiles(info.Name);

    public bool IsMain { get; } = info.GetCustomAttribute<AuthoredAttribute>()!.IsMain;

    /// <summary>Whether the code cannot do without a value: a reference that is never null.</summary>
    public bool IsRequired => _isRequired ??= !Type.IsValueType && new NullabilityInfoContext().Create(Info).WriteState == NullabilityState.NotNull;

    private static string NameInFiles(string field)
    {
        // An automatic property keeps its value in a field called <Name>k__BackingField.
        var name = field.StartsWith('<') ? field[1..field.IndexOf('>')] : field.TrimStart('_');
        return char.ToLowerInvariant(name[0]) + name[1..];
    }
}
