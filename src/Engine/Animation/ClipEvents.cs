using System.Collections.Concurrent;
using System.Reflection;

namespace Tidemark.Engine;

/// <summary>Calls the methods that clips name.</summary>
internal static class ClipEvents
{
    /// <summary>The method that a class has for an event; null if it has none.</summary>
    private static readonly ConcurrentDictionary<(Type, string), Action<Component>?> Known = new();

    /// <summary>Calls the events that lie between two moments of a clip, in either direction.</summary>
    public static void Pass(SceneObject owner, Clip clip, float from, float to)
    {
        if (clip.Events.Count == 0)
            return;
        foreach (var (time, method) in clip.Events)
        {
            if (from < to ? time > from && time <= to : time < from && time >= to)
                Call(owner, method);
        }
    }

    /// <summary>Calls the method on each component that has it. The method must have no parameters.</summary>
    public static void Call(SceneObject owner, string method)
    {
        // By index: the method may add or remove components.
        for (var i = 0; i < owner.Components.Length; i++)
        {
            var component = owner.Components[i];
            if (Known.GetOrAdd((component.GetType(), method), static key => Find(key.Item1, key.Item2)) is not { } call)
                continue;
            try
            {
                call(component);
            }
            catch (Exception error)
            {
                component.World.Report(error, component);
            }
        }
    }

    private static Action<Component>? Find(Type type, string name)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var level = type; level is not null && level != typeof(Component); level = level.BaseType)
        {
            if (level.GetMethod(name, Own, []) is { IsGenericMethod: false } method && method.ReturnType == typeof(void))
            {
                return (Action<Component>)typeof(ClipEvents).GetMethod(nameof(Caller), BindingFlags.Static | BindingFlags.NonPublic)!
                    .MakeGenericMethod(level).Invoke(null, [method])!;
            }
        }
        return null;
    }

    private static Action<Component> Caller<T>(MethodInfo method) where T : Component
    {
        var call = method.CreateDelegate<Action<T>>();
        return component => call((T)component);
    }
}
