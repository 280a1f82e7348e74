using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;

namespace Tidemark.Engine;

/// <summary>The authored fields of a class and its base classes, and a fast way to copy them.</summary>
internal sealed class AuthoredType
{
    private static readonly ConcurrentDictionary<Type, AuthoredType> Known = new();
    private readonly Type _type;
    private readonly Dictionary<string, AuthoredField> _byName = [];
    private Action<object, object>? _copy;

    private AuthoredType(Type type)
    {
        _type = type;
        AddFields(type);
        Main = Fields.Find(field => field.IsMain);
    }

    public List<AuthoredField> Fields { get; } = [];

    public AuthoredField? Main { get; }

    /// <summary>Whether the type is written like a map, as its one field is a map.</summary>
    public bool IsMap => Main is { IsMap: true } && Fields.Count == 1;

    public static AuthoredType Of(Type type) => Known.GetOrAdd(type, static t => new AuthoredType(t));

    /// <summary>Whether values of the type are written field by field.</summary>
    public static bool IsRecord(Type type) =>
        !type.IsPrimitive && !type.IsEnum && type != typeof(string) && !type.IsAssignableTo(typeof(EngineObject)) && Of(type).Fields.Count > 0;

    public AuthoredField? Find(string name) => _byName.GetValueOrDefault(name);

    public void Copy(object source, object target)
    {
        if (Fields.Count > 0)
            (_copy ??= WriteCopier())(source, target);
    }

    private void AddFields(Type type)
    {
        if (type.BaseType is { } parent && parent != typeof(object))
            AddFields(parent);
        foreach (var info in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        {
            if (!info.IsDefined(typeof(AuthoredAttribute)))
                continue;
            var field = new AuthoredField(info);
            if (!_byName.TryAdd(field.Name, field))
                throw new InvalidOperationException($"{_type.Name} has two authored fields called '{field.Name}'.");
            Fields.Add(field);
        }
    }

    /// <summary>Compiles a method that assigns each field: reflection would be much slower.</summary>
    private Action<object, object> WriteCopier()
    {
        var method = new DynamicMethod("Copy" + _type.Name, null, [typeof(object), typeof(object)], _type.Module, skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var field in Fields)
        {
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldfld, field.Info);
            if (!ValueCopier.IsShared(field.Type))
                code.Emit(OpCodes.Call, ValueCopier.CopierFor(field.Type));
            code.Emit(OpCodes.Stfld, field.Info);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object>>();
    }
}
