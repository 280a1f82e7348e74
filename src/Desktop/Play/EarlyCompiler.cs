using System.Buffers.Binary;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tidemark.Desktop.Play;

/// <summary>
/// Compiles whatever the game may call of its own, before it does. The runtime would wait for the first call, and then the first
/// screen, the first building or the first foe stops the picture for a moment. Libraries are left alone: the game uses little of them,
/// and mostly from the start.
/// </summary>
internal sealed class EarlyCompiler
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private const int FirstMethod = 0x06000001;
    private const int Batch = 2500;                 // methods
    private const int Rest = 210;                   // milliseconds; the runtime looks every 100 whether all has been quiet

    // By their numbers, since handles are objects, and hundreds of thousands are looked up.
    private readonly Module[] _modules;
    private readonly HashSet<nint> _types = [];
    private readonly HashSet<(nint Method, nint Type)> _methods = [];
    private readonly HashSet<(Module Module, int Token)> _calls = [];
    private readonly Queue<MethodBase> _waiting = [];

    private EarlyCompiler(Module[] modules) => _modules = modules;

    /// <summary>Compiles all their methods, and their generic ones for all types with which they are called.</summary>
    public static void Compile(params Assembly[] assemblies)
    {
        var compiler = new EarlyCompiler([.. assemblies.Select(assembly => assembly.ManifestModule)]);
        foreach (var module in compiler._modules)
            compiler.AddAll(module);
        for (var count = 1; compiler._waiting.TryDequeue(out var method); count++)
        {
            compiler.Compile(method);
            // In a rest the runtime takes up what is new, and the game has to wait for that. All at once it would take 100 ms.
            if (count % Batch == 0)
                Thread.Sleep(Rest);
        }
    }

    private static Type[] ArgumentsOf(MethodBase method) => method.IsGenericMethod ? method.GetGenericArguments() : [];

    /// <summary>By their numbers: a type that is asked for its methods keeps a list of them, with those of all its base classes.</summary>
    private void AddAll(Module module)
    {
        try
        {
            for (var number = FirstMethod; ; number++)
                Add(module.ResolveMethod(number));
        }
        catch (ArgumentOutOfRangeException)
        {
            // That was the last one.
        }
    }

    /// <summary>Who calls a virtual method cannot tell whose it is, so those of a generic class count as soon as an object is made.</summary>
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
            // Without an address a virtual method is passed over in silence.
            method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. ofType.Concat(ofMethod).Select(argument => argument.TypeHandle)]);
            for (var at = 0; at + 4 < code.Length; at++)
            {
                // call, callvirt, newobj or ldftn, and then the token of a method. All that is not generic is known already.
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
                // What follows an await is a struct that nobody is seen to make.
                foreach (var argument in called is null ? [] : ArgumentsOf(called).Where(argument => argument.IsAssignableTo(typeof(IAsyncStateMachine))))
                    Add(argument);
            }
        }
        catch (Exception)
        {
            // Some are only there for other systems, and a number may look like a call. Such code is compiled when it is needed.
        }
    }
}
