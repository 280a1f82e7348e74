using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the hero be seen through a cloth that hangs before him.</summary>
public sealed class ClearCloth : Component
{
    private const float Clear = 0.35f;
    private const float Rim = 0.3f;                 // metres at each edge of HeroRoom that the cloth may cover, because the hero is smaller than this room
    private const float FadeSpeed = 4;              // opacity a second

    private Group _group = null!;
    private Box _box = null!;

    protected override void OnCreated() => (_group, _box) = (SceneObject.GetRequiredComponent<Group>(), SceneObject.GetRequiredComponent<Box>());

    protected override void OnUpdate() => _group.Alpha = Numbers.MoveTowards(_group.Alpha, HidesHero() ? Clear : 1, FadeSpeed * Clock.Step);

    private bool HidesHero()
    {
        var air = Airspace.Current;
        if (air.Hero is not { } hero || hero.Transform.Position.Z < Transform.Position.Z)
            return false;
        var camera = World.Find<IGameplayCamera>()!.Camera;
        var (low, high) = (camera.WorldToScreen(Transform.TransformPoint(new Vector3(_box.Rect.Min, 0))), camera.WorldToScreen(Transform.TransformPoint(new Vector3(_box.Rect.Max, 0))));
        var rim = new Vector2(Rim * air.Metre);
        return new Rect(air.HeroRoom.Min + rim, air.HeroRoom.Max - rim).Overlaps(new Rect(new Vector2(low.X, low.Y), new Vector2(high.X, high.Y)));
    }
}
