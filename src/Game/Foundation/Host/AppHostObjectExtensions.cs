namespace Tidemark.Game;

public static class AppHostObjectExtensions
{
    /// <summary>Creates an object with this component. It lives for the whole run.</summary>
    public static T CreateChild<T>(this IAppHostObject host, string name) where T : Component, new()
    {
        var child = World.Current.CreateObject(name);
        var component = child.AddComponent<T>();
        host.AddChild(child);
        return component;
    }
}
