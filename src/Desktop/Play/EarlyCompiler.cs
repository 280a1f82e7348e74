using System.Buffers.Binary;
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
    private const int Batch = 2500;                 // methods
    private const int Rest = 210;                   // milliseconds; the runtime looks every 100 whether all has been quiet

    private readonly HashSet<RuntimeTypeHandle> _types = [];
    private readonly HashSet<(RuntimeMethodHandle, RuntimeTypeHandle)> _methods = [];
    private readonly Queue<MethodBase> _waiting = [];

    /// <summary>Compiles all their methods, what those call, and so on.</summary>
    public static void Compile(params Assembly[] assemblies)
    {
        var compiler = new EarlyCompiler();
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()))
            compiler.Add(type, isOurs: true);
        for (var count = 1; compiler._waiting.TryDequeue(out var method); count++)
        {
            compiler.Compile(method);
            // In a rest the runtime takes up what is new, and the game has to wait for that. All at once it would take 100 ms.
            if (count % Batch == 0)
                Thread.Sleep(Rest);
        }
    }

    /// <summary>.NET comes compiled, and the build has done the same with its generic code as far as the game uses it.</summary>
    private static bool IsCompiled(Type type) => type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true;

    private static Type[] ArgumentsOf(MethodBase method) => method.IsGenericMethod ? method.GetGenericArguments() : [];

    /// <summary>Who calls a virtual method cannot tell whose it is, so they count as soon as an object is made.</summary>
    private void Add(Type? type, bool isOurs)
    {
        for (; type is { ContainsGenericParameters: false } && _types.Add(type.TypeHandle); type = type.BaseType)
        {
            if (IsCompiled(type))
                return;
            foreach (var method in (MethodBase[])[.. type.GetMethods(Own), .. type.GetConstructors(Own)])
            {
                if (isOurs || method.IsVirtual)
                    Add(method);
            }
            Add(type.TypeInitializer);
        }
    }

    private void Add(MethodBase? method)
    {
        if (method is { IsAbstract: false, ContainsGenericParameters: false, DeclaringType: { } type }
            && !IsCompiled(type) && _methods.Add((method.MethodHandle, type.TypeHandle)))
            _waiting.Enqueue(method);
    }

    private void Compile(MethodBase method)
    {
        var (ofType, ofMethod) = (method.DeclaringType!.GenericTypeArguments, ArgumentsOf(method));
        try
        {
            if (method.GetMethodBody()?.GetILAsByteArray() is not { } code)
                return;
            // Without an address a virtual method is passed over in silence.
            method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. ofType.Concat(ofMethod).Select(argument => argument.TypeHandle)]);
            for (var at = 0; at + 4 < code.Length; at++)
            {
                // call, callvirt, newobj or ldftn, and then the token of a method.
                if (code.AsSpan(at) is not [0x28 or 0x6F or 0x73 or 0x06, _, _, 0, 0x06 or 0x0A or 0x2B, ..] || code[at] == 0x06 && (at == 0 || code[at - 1] != 0xFE))
                    continue;
                var called = method.Module.ResolveMethod(BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at + 1)), ofType, ofMethod);
                Add(called);
                if (called is ConstructorInfo)
                    Add(called.DeclaringType, isOurs: false);
                // What follows an await is a struct that nobody is seen to make.
                foreach (var argument in called is null ? [] : ArgumentsOf(called).Where(argument => argument.IsAssignableTo(typeof(IAsyncStateMachine))))
                    Add(argument, isOurs: false);
                at += 4;
            }
        }
        catch (Exception)
        {
            // Some are only there for other systems, and a number may look like a call. Such code is compiled when it is needed.
        }
    }
}
