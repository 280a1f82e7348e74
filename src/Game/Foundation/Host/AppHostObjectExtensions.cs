namespace Tidemark.Game;

public static class AppHostObjectExtensions
{
    /// <summary>Makes an object with the component that lives for the whole run.</summary>
    public static T CreateChild<T>(this IAppHostObject host, string name) where T : Component, new()
    {
        var child = World.Current.CreateObject(name);
        var component = child.AddComponent<T>();
        host.AddChild(child);
        return component;
    }
}
