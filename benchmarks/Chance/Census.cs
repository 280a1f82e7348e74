using System.Reflection;
using Tidemark.Game;

namespace Tidemark.Benchmarks.Chance;

/// <summary>Counts all objects that a world holds on to, in whatever way.</summary>
/// <param name="Place">The hero's level. Only counts of the same place can be compared.</param>
/// <param name="Destroyed">Objects and components that are destroyed, but still held by something.</param>
internal sealed record Census(string Place, int Objects, int Destroyed, int Tweens, int Routines, int Listeners, long Kilobytes)
{
    private const double Growth = 1.5;
    private const int Bustle = 300;                         // tweens and routines of a busy moment
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static Census Take(World world)
    {
        var kilobytes = GC.GetTotalMemory(forceFullCollection: true) / 1024;
        var all = new HashSet<object>(ReferenceEqualityComparer.Instance) { world };
        for (var open = new Queue<object>(all); open.TryDequeue(out var holder);)
        {
            foreach (var held in GetHeld(holder))
            {
                // Content is left out: all worlds share it, and it is read when it is first needed.
                if (held is not (null or string or ContentLibrary or MemberInfo or Pointer or Thread) && all.Add(held))
                    open.Enqueue(held);
            }
        }
        return new Census(
            Location.Instance?.LevelName ?? "",
            all.Count(thing => thing is SceneObject { IsDestroyed: false }),
            all.Count(thing => thing is EngineObject { IsDestroyed: true }),
            all.Count(thing => thing is Tween { IsRunning: true }),
            all.Count(thing => thing is Routine { IsRunning: true }),
            all.Count(thing => thing is Delegate),
            kilobytes);
    }

    /// <summary>Whether there is so much more than before that something piles up. The island grows and pools fill, but not by this much.</summary>
    public bool HasOutgrown(Census earlier) => Place == earlier.Place && (
        Objects > earlier.Objects * Growth || Listeners > earlier.Listeners * Growth || Kilobytes > earlier.Kilobytes * Growth || Tweens + Routines > earlier.Tweens + earlier.Routines + Bustle);

    private static IEnumerable<object?> GetHeld(object holder)
    {
        if (holder is Array array)
            return CanHold(array.GetType().GetElementType()!) ? array.Cast<object?>() : [];
        return GetFields(holder.GetType()).Select(field => field.GetValue(holder));
    }

    private static bool CanHold(Type type) => !type.IsPrimitive && !type.IsPointer && (!type.IsValueType || GetFields(type).Any());

    private static IEnumerable<FieldInfo> GetFields(Type? type) =>
        type is null ? [] : type.GetFields(Own).Where(field => CanHold(field.FieldType)).Concat(GetFields(type.BaseType));
}
