using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tidemark.Game.Tests;

public sealed class StaticStateTests
{
    /// <summary>What belongs to a thread or to the whole program and to no world, and tables that nobody changes.</summary>
    private static readonly string[] Allowed = ["World._current", "Cloner._spareLists", "Log.Written", "TypeNames.Keywords", "ClipEvents.Known"];

    [Fact]
    public void WorldsShareNothingThatCanChange()
    {
        var found = new[] { typeof(World).Assembly, Assembly.Load("Tidemark.Game") }.SelectMany(assembly => assembly.GetTypes())
            .Where(type => !type.IsDefined(typeof(CompilerGeneratedAttribute)))
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(field => !field.IsLiteral && CanChange(field))
            .Select(field => $"{field.DeclaringType!.Name}.{field.Name}");
        string[] unknown = [.. found.Except(Allowed)];
        Assert.True(unknown.Length == 0, $"Runs would share what these hold; World.State is the place for it: {string.Join(", ", unknown)}");
    }

    private static bool CanChange(FieldInfo field)
    {
        var type = field.FieldType;
        // Facts about classes are the same in every run.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ConcurrentDictionary<,>) && type.GetGenericArguments()[0] is var key
            && (key == typeof(Type) || key == typeof(Assembly)))
        {
            return false;
        }
        return !field.IsInitOnly || type.IsAssignableTo(typeof(IList)) && !type.IsArray || type.IsAssignableTo(typeof(IDictionary));
    }
}
