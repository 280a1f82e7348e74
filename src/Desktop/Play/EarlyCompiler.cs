using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tidemark.Desktop.Play;

/// <summary>
/// Compiles whatever the game may call, before it does. The runtime would wait for the first call, and then the first screen,
/// the first building or the first foe stops the picture for a moment.
/// </summary>
internal sealed class EarlyCompiler
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly HashSet<Type> _known = [];

    public void Compile(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            Compile(type);
    }

    private void Compile(Type type)
    {
        if (type.ContainsGenericParameters || !_known.Add(type))
            return;
        var arguments = Array.ConvertAll(type.GenericTypeArguments, argument => argument.TypeHandle);
        foreach (var method in type.GetMembers(Own).OfType<MethodBase>())
        {
            if (!method.IsAbstract && !method.ContainsGenericParameters)
                Compile(method, arguments);
        }

        // A base class or a list is compiled anew for what it is used with.
        if (type.BaseType is { IsConstructedGenericType: true } parent)
            Compile(parent);
        foreach (var field in type.GetFields(Own))
        {
            if (field.FieldType is { IsConstructedGenericType: true } kind && Array.Exists(kind.GenericTypeArguments, argument => argument.IsValueType))
                Compile(kind);
        }
        if (!type.IsConstructedGenericType)
            return;
        foreach (var inner in type.GetGenericTypeDefinition().GetNestedTypes(Own))
        {
            if (inner.GetGenericArguments().Length == arguments.Length)
                Compile(inner.MakeGenericType(type.GenericTypeArguments));
        }
    }

    private static void Compile(MethodBase method, RuntimeTypeHandle[] arguments)
    {
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle, arguments);
        }
        catch (Exception)
        {
            // Some are only there for other systems. The game does not call them.
        }
    }
}
