using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the hero and the foes who have fallen on the deck float on the water.</summary>
public sealed class IntroCorpsesPoint : Component
{
    private const float SettlePace = 2;                     // the bodies reach the water in 1/SettlePace seconds

    [Authored] private float _anplitude = 0.2f;             // metres

    public void MoveCorpses() => StartRoutine(Float());

    private IEnumerator<Wait> Float()
    {
        for (var share = 0f; share < 1;)
        {
            share += SettlePace * World.Clock.DeltaTime;
            for (var i = 0; i < Transform.ChildCount; i++)
            {
                var body = Transform.GetChild(i);
                body.LocalPosition = Vector3.Lerp(body.LocalPosition, body.LocalPosition with { Y = 0 }, Math.Min(share, 1));
            }
            yield return Wait.Frame;
        }
        while (true)
        {
            for (var i = 0; i < Transform.ChildCount; i++)
            {
                var body = Transform.GetChild(i);
                var height = _anplitude * (float)Math.Cos((World.Clock.LevelTime + i + 1) / Math.PI) - _anplitude;
                body.LocalPosition = body.LocalPosition with { Y = height };
            }
            yield return Wait.Frame;
        }
    }
}
