using System.Buffers.Binary;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tidemark.Desktop.Play;

/// <summary>Compiles the game's code early. Otherwise a method might be compiled at its first call, and the picture would stop for a moment.</summary>
internal sealed class EarlyCompiler
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private const int FirstMethod = 0x06000001;
    private const int Batch = 2500;                 // methods that are compiled between two pauses

    // Milliseconds of a pause. The runtime finishes its work on new code only if nothing is compiled for this long.
    private const int Rest = 210;

    private readonly Module[] _modules;

    // Types and methods that were already found are kept as numbers, which take less memory than objects.
    private readonly HashSet<nint> _types = [];
    private readonly HashSet<(nint Method, nint Type)> _methods = [];
    private readonly HashSet<(Module Module, int Token)> _calls = [];
    private readonly Queue<MethodBase> _waiting = [];

    private EarlyCompiler(Module[] modules) => _modules = modules;

    public static void Compile(params Assembly[] assemblies)
    {
        var compiler = new EarlyCompiler([.. assemblies.Select(assembly => assembly.ManifestModule)]);
        foreach (var module in compiler._modules)
            compiler.AddAll(module);
        for (var count = 1; compiler._waiting.TryDequeue(out var method); count++)
        {
            compiler.Compile(method);
            // While the runtime finishes its work on new code, the game has to wait. With many pauses, each of these waits is short.
            if (count % Batch == 0)
                Thread.Sleep(Rest);
        }
    }

    private static Type[] ArgumentsOf(MethodBase method) => method.IsGenericMethod ? method.GetGenericArguments() : [];

    /// <summary>Asks for each method by its number. A type that is asked for a list of its methods keeps the list in memory.</summary>
    private void AddAll(Module module)
    {
        try
        {
            for (var number = FirstMethod; ; number++)
                Add(module.ResolveMethod(number));
        }
        catch (ArgumentOutOfRangeException)
        {
            // There are no more methods.
        }
    }

    /// <summary>Adds the virtual methods of a generic type. The search for calls would miss them, since a call may name only the base type.</summary>
    private void Add(Type? type)
    {
        if (type is not { IsConstructedGenericType: true, ContainsGenericParameters: false } || !_modules.Contains(type.Module) || !_types.Add(type.TypeHandle.Value))
            return;
        foreach (var method in type.GetMethods(Own).Where(method => method.IsVirtual))
            Add(method);
        Add(type.TypeInitializer);
    }

    private void Add(MethodBase? method)
    {
        if (method is { IsAbstract: false, ContainsGenericParameters: false, DeclaringType: { } type }
            && _modules.Contains(method.Module) && _methods.Add((method.MethodHandle.Value, type.TypeHandle.Value)))
            _waiting.Enqueue(method);
    }

    private void Compile(MethodBase method)
    {
        var (ofType, ofMethod) = (method.DeclaringType!.GenericTypeArguments, ArgumentsOf(method));
        try
        {
            if (method.GetMethodBody()?.GetILAsByteArray() is not { } code)
                return;
            // A virtual method needs an address. Without one, PrepareMethod would do nothing, and report no error.
            method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. ofType.Concat(ofMethod).Select(argument => argument.TypeHandle)]);
            for (var at = 0; at + 4 < code.Length; at++)
            {
                // The instruction call, callvirt, newobj or ldftn, and then the token of a method that may be generic.
                if (code.AsSpan(at) is not [0x28 or 0x6F or 0x73 or 0x06, _, _, 0, 0x0A or 0x2B, ..] || code[at] == 0x06 && (at == 0 || code[at - 1] != 0xFE))
                    continue;
                var token = BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at + 1));
                at += 4;
                // Inside generic code the same token may mean many methods.
                if (ofType.Length + ofMethod.Length == 0 && !_calls.Add((method.Module, token)))
                    continue;
                var called = method.Module.ResolveMethod(token, ofType, ofMethod);
                Add(called);
                if (called is ConstructorInfo)
                    Add(called.DeclaringType);
                // The code of an async method is in a struct. The method itself only names this struct, as a type argument of a call.
                foreach (var argument in called is null ? [] : ArgumentsOf(called).Where(argument => argument.IsAssignableTo(typeof(IAsyncStateMachine))))
                    Add(argument);
            }
        }
        catch (Exception)
        {
            // What cannot be compiled here is compiled when it is first called.
        }
    }
}
