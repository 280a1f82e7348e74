using System.Buffers.Binary;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tidemark.Desktop.Play;

/// <summary>
/// Compiles all code of the game before it is called. The runtime would wait for the first call, and then the first screen, the first
/// building or the first foe stops the picture for a moment. Libraries are left alone: the game uses little of them, and mostly from
/// the start.
/// </summary>
internal sealed class EarlyCompiler
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private const int FirstMethod = 0x06000001;
    private const int Batch = 2500;                 // methods that are compiled at a time

    // Milliseconds of pause after each batch. Every 100 milliseconds the runtime checks whether anything was compiled since its last check.
    // Only if nothing was, it takes up the new code.
    private const int Rest = 210;

    // Types and methods are kept by their numbers: with a handle for each, there would be hundreds of thousands of objects.
    private readonly Module[] _modules;
    private readonly HashSet<nint> _types = [];
    private readonly HashSet<(nint Method, nint Type)> _methods = [];
    private readonly HashSet<(Module Module, int Token)> _calls = [];
    private readonly Queue<MethodBase> _waiting = [];

    private EarlyCompiler(Module[] modules) => _modules = modules;

    /// <summary>Compiles all methods of these assemblies, and generic ones for all types with which they are called.</summary>
    public static void Compile(params Assembly[] assemblies)
    {
        var compiler = new EarlyCompiler([.. assemblies.Select(assembly => assembly.ManifestModule)]);
        foreach (var module in compiler._modules)
            compiler.AddAll(module);
        for (var count = 1; compiler._waiting.TryDequeue(out var method); count++)
        {
            compiler.Compile(method);
            // In each pause the runtime takes up the new code, and the game has to wait for that. For all code at once it would wait 100 ms.
            if (count % Batch == 0)
                Thread.Sleep(Rest);
        }
    }

    private static Type[] ArgumentsOf(MethodBase method) => method.IsGenericMethod ? method.GetGenericArguments() : [];

    /// <summary>Adds all methods of a module by their numbers: a type that is asked for its methods keeps a list of them for ever.</summary>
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

    /// <summary>
    /// Adds the virtual methods of a generic class once a method is found that makes an object of it, or of the struct of an async method. The
    /// calls of these methods do not tell which type they will reach.
    /// </summary>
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
            // This call gives a virtual method an address. Without an address the method would not be compiled, and no error would tell of it.
            method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. ofType.Concat(ofMethod).Select(argument => argument.TypeHandle)]);
            for (var at = 0; at + 4 < code.Length; at++)
            {
                // The bytes of call, callvirt, newobj or ldftn, and then the token of a method. Methods that are not generic are known already.
                if (code.AsSpan(at) is not [0x28 or 0x6F or 0x73 or 0x06, _, _, 0, 0x0A or 0x2B, ..] || code[at] == 0x06 && (at == 0 || code[at - 1] != 0xFE))
                    continue;
                var token = BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at + 1));
                at += 4;
                // Inside of generic code the same token may mean many methods.
                if (ofType.Length + ofMethod.Length == 0 && !_calls.Add((method.Module, token)))
                    continue;
                var called = method.Module.ResolveMethod(token, ofType, ofMethod);
                Add(called);
                if (called is ConstructorInfo)
                    Add(called.DeclaringType);
                // The code of an async method belongs to a struct that no instruction makes, so it is found among the type arguments.
                foreach (var argument in called is null ? [] : ArgumentsOf(called).Where(argument => argument.IsAssignableTo(typeof(IAsyncStateMachine))))
                    Add(argument);
            }
        }
        catch (Exception)
        {
            // The method may be only for another system, or a number in the code only looked like a call. Whatever is missing here is
            // compiled when it is first called.
        }
    }
}
