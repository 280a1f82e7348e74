using System.Numerics;

namespace Tidemark.Game;

/// <summary>A thing that pops up on the island while the player looks on.</summary>
public sealed class PopUp : Component
{
    private const float Time = 0.4f;                // seconds
    private const float Stagger = 0.12f;            // seconds from one thing to its neighbour
    private const float HeadlineTime = 1.1f;        // seconds

    [Authored] private bool _isFar;                 // the camera first shows the thing's place, if that is out of sight
    [Authored(Names = typeof(TextNames))] private string _headline = "";        // names the kind of thing, and how many of them are there now

    [Authored] private float _room;                 // metres; the thing waits until the hero is this far away, or he would be stuck in it

    private Vector3 _size;

    private bool IsHeroInItsWay => _room > 0 && Location.Instance?.PlayerCharacter is { } hero
        && Vector3.DistanceSquared(hero.Transform.Position, Transform.Position) < _room * _room;

    protected override void OnCreated() => _size = Transform.LocalScale;

    protected override void OnEnabled()
    {
        // A thing that comes with the level just stands there.
        if (GameSession.Instance is { IsRunning: true })
            StartRoutine(Pop());
    }

    protected override void OnDisabled() => Transform.LocalScale = _size;

    private IEnumerator<Wait> Pop()
    {
        Transform.LocalScale = new Vector3(0.001f);
        if (_isFar && GameplayCamera.Instance is { } camera)
        {
            yield return Wait.For(camera.Glance(Transform));
        }
        else
        {
            yield return Wait.Until(static () => Eye.IsFree(MomentRank.Claim));
            yield return Wait.Seconds(Stagger * (Transform.SiblingIndex % 6));
        }
        while (IsHeroInItsWay)
            yield return Wait.Frame;
        if (_headline.Length > 0)
            Moments.AnnounceKey(_headline, HeadlineTime, Transform.Parent!.GetComponentsInChildren<PopUp>().Count(thing => thing._headline == _headline));
        SoundFennelger.Instance?.PlaySfx($"LandThing{1 + Transform.SiblingIndex % 6}");
        for (var passed = 0f; passed < Time; passed += World.Clock.DeltaTime)
        {
            Transform.LocalScale = _size * MathF.Max(Ease.OutBack.At(passed / Time), 0.001f);
            yield return Wait.Frame;
        }
        Transform.LocalScale = _size;
    }
}
