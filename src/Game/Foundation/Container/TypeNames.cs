using System.Text;

namespace Tidemark.Game;

internal static class TypeNames
{
    private static readonly Dictionary<Type, string> Keywords = new()
    {
        [typeof(void)] = "void", [typeof(bool)] = "bool", [typeof(byte)] = "byte", [typeof(char)] = "char",
        [typeof(decimal)] = "decimal", [typeof(double)] = "double", [typeof(float)] = "float", [typeof(int)] = "int",
        [typeof(long)] = "long", [typeof(object)] = "object", [typeof(sbyte)] = "sbyte", [typeof(short)] = "short",
        [typeof(string)] = "string", [typeof(uint)] = "uint", [typeof(ulong)] = "ulong", [typeof(ushort)] = "ushort",
    };

    /// <summary>The full name of a type for error messages, for example System.Collections.Generic.List&lt;int&gt;.</summary>
    public static string DisplayName(this Type type)
    {
        var name = new StringBuilder();
        Append(name, type);
        return name.ToString();
    }

    private static void Append(StringBuilder name, Type type)
    {
        if (type.IsArray)
        {
            var item = type;
            while (item.IsArray)
                item = item.GetElementType()!;
            Append(name, item);
            for (; type.IsArray; type = type.GetElementType()!)
                name.Append('[').Append(',', type.GetArrayRank() - 1).Append(']');
        }
        else if (Keywords.TryGetValue(type, out var keyword))
        {
            name.Append(keyword);
        }
        else if (!type.IsGenericParameter)
        {
            AppendNamed(name, type, type.GetGenericArguments());
        }
    }

    /// <param name="arguments">All type arguments in the full name, those of the outermost type first.</param>
    private static void AppendNamed(StringBuilder name, Type type, Type[] arguments)
    {
        var outer = type.DeclaringType;
        if (outer is not null)
        {
            AppendNamed(name, outer, arguments);
            name.Append('+');
        }
        else if (type.Namespace is { } space)
        {
            name.Append(space).Append('.');
        }
        name.Append(type.Name.AsSpan().TrimEnd("0123456789").TrimEnd('`') is var plain && type.Name.Contains('`') ? plain : type.Name);

        var first = outer?.GetGenericArguments().Length ?? 0;
        var count = type.GetGenericArguments().Length - first;
        for (var i = 0; i < count; i++)
        {
            name.Append(i == 0 ? "<" : ", ");
            Append(name, arguments[first + i]);
        }
        if (count > 0)
            name.Append('>');
    }
}
