using System.Reflection;

namespace Tidemark.Engine;

/// <summary>Copies the authored values of an object.</summary>
internal static class ValueCopier
{
    /// <summary>Whether original and copy may hold the same value, such as a number or a text.</summary>
    public static bool IsShared(Type type)
    {
        if (type.IsArray || IsList(type) || IsMap(type))
            return false;
        if (type.IsInterface || type.IsAssignableTo(typeof(EngineObject)))
            return type.IsAssignableTo(typeof(SettingsAsset)) || type.IsDefined(typeof(ContentFileAttribute), inherit: true);
        if (!AuthoredType.IsRecord(type) || type.IsDefined(typeof(ContentFileAttribute), inherit: true))
            return true;
        if (type.IsValueType && AuthoredType.Of(type).Fields.Exists(field => !IsShared(field.Type)))
            throw new NotSupportedException($"{type.Name} holds lists or references, so it must be a class.");
        return type.IsValueType;
    }

    /// <summary>The method that copies a value of a type that is not shared.</summary>
    public static MethodInfo CopierFor(Type type)
    {
        if (type.IsArray)
            return Method(nameof(CopyArray), type.GetElementType()!);
        if (IsList(type))
            return Method(nameof(CopyList), type.GetGenericArguments());
        if (IsMap(type))
            return Method(nameof(CopyMap), type.GetGenericArguments());
        return Method(type.IsInterface || type.IsAssignableTo(typeof(EngineObject)) ? nameof(Follow) : nameof(CopyRecord), type);
    }

    private static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);
    private static bool IsMap(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>);

    private static MethodInfo Method(string name, params Type[] types) =>
        typeof(ValueCopier).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(types);

    /// <summary>When a tree of objects is copied, references inside it must lead to the new objects. A reference to a destroyed object becomes null.</summary>
    private static T? Follow<T>(T? value) where T : class => value is EngineObject { Twin: T twin } ? twin : EngineObject.Exists(value) ? value : null;

    private static T? CopyRecord<T>(T? value) where T : class
    {
        if (value is null)
            return null;
        var copy = Activator.CreateInstance(value.GetType())!;
        AuthoredType.Of(value.GetType()).Copy(value, copy);
        return (T)copy;
    }

    private static T[]? CopyArray<T>(T[]? values)
    {
        if (values is null || values.Length == 0)
            return values;
        var copy = Items<T>.AreReferences && Array.Exists(values, IsGone) ? Array.FindAll(values, static item => !IsGone(item)) : (T[])values.Clone();
        CopyItems(copy.AsSpan());
        return copy;
    }

    private static List<T>? CopyList<T>(List<T>? values)
    {
        if (values is null)
            return null;
        var copy = new List<T>(values);
        if (Items<T>.AreReferences)
            copy.RemoveAll(IsGone);
        CopyItems(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(copy));
        return copy;
    }

    private static Dictionary<TKey, TValue>? CopyMap<TKey, TValue>(Dictionary<TKey, TValue>? values) where TKey : notnull
    {
        if (values is null)
            return null;
        var copy = new Dictionary<TKey, TValue>(values);
        if (Items<TValue>.Copier is { } copier)
        {
            foreach (var (key, value) in values)
                copy[key] = copier(value);
        }
        return copy;
    }

    private static void CopyItems<T>(Span<T> items)
    {
        if (Items<T>.Copier is not { } copier)
            return;
        foreach (ref var item in items)
            item = copier(item);
    }

    private static bool IsGone<T>(T item) => item is EngineObject { IsDestroyed: true };

    private static class Items<T>
    {
        public static readonly bool AreReferences = typeof(T).IsInterface || typeof(T).IsAssignableTo(typeof(EngineObject));
        public static readonly Func<T, T>? Copier = IsShared(typeof(T)) ? null : CopierFor(typeof(T)).CreateDelegate<Func<T, T>>();
    }
}
