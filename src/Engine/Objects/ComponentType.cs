using System.Collections.Concurrent;
using System.Reflection;

namespace Tidemark.Engine;

/// <summary>Which of the <see cref="Methods"/> a component class overrides, so that the world never calls an empty one every tick.</summary>
internal sealed class ComponentType
{
    private static readonly ConcurrentDictionary<Type, ComponentType> Known = new();

    private static readonly (string Method, Callbacks Callback)[] Methods =
    [
        (nameof(Component.OnStarted), Callbacks.Started),
        (nameof(Component.OnPhysicsStep), Callbacks.PhysicsStep),
        (nameof(Component.OnUpdate), Callbacks.Update),
        (nameof(Component.OnLateUpdate), Callbacks.LateUpdate),
        (nameof(Component.OnTriggerEnter), Callbacks.Trigger),
        (nameof(Component.OnTriggerStay), Callbacks.TriggerStay),
        (nameof(Component.OnTriggerExit), Callbacks.Trigger),
        (nameof(Component.OnCollisionEnter), Callbacks.Collision),
        (nameof(Component.OnApplicationPause), Callbacks.ApplicationPause),
        (nameof(Component.OnApplicationFocus), Callbacks.ApplicationFocus),
        (nameof(Component.OnApplicationQuit), Callbacks.ApplicationQuit),
    ];

    private readonly Callbacks _overridden;

    private ComponentType(Type type)
    {
        Authored = AuthoredType.Of(type);
        foreach (var (method, callback) in Methods)
        {
            if (Overrides(type, method))
                _overridden |= callback;
        }
    }

    /// <summary>The fields that content sets and copies carry over.</summary>
    public AuthoredType Authored { get; }

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static t => new ComponentType(t));

    public bool Has(Callbacks callback) => (_overridden & callback) != 0;

    private static bool Overrides(Type type, string method)
    {
        const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var level = type; level is not null && level != typeof(Component); level = level.BaseType)
        {
            foreach (var member in level.GetMember(method, MemberTypes.Method, Declared))
            {
                if (((MethodInfo)member).GetBaseDefinition().DeclaringType == typeof(Component))
                    return true;
            }
        }
        return false;
    }
}
