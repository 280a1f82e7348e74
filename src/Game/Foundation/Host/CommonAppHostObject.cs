namespace Tidemark.Game;

public sealed class CommonAppHostObject : Component, IAppHostObject
{
    public static CommonAppHostObject Create()
    {
        var home = World.Current.CreateObject("Corvid.AppHost");
        World.Current.Keep(home);
        return home.AddComponent<CommonAppHostObject>();
    }

    public void AddChild(SceneObject? child)
    {
        if (child.IsAlive())
            child.Transform.SetParent(Transform, keepWorldPlacement: false);
    }
}
