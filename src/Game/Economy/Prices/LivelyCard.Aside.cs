using System.Numerics;

namespace Tidemark.Game;

// Moves a card aside where it would hide the hero.
public sealed partial class LivelyCard
{
    private const float Gap = 0.2f;                         // metres between the card and the hero
    private const float MostAside = 6;                      // metres that a card moves aside at most
    private const float Beside = 1.3f;                      // metres from the middle of a pad to its side
    private const float LeastGain = 0.6f;                   // metres; a sign changes to the hero's other side only if that brings it closer to its usual place by this much
    private const float AsideShare = 0.18f;                 // share of the remaining way that the card goes in each tick

    [Authored] private Image? _tail;                        // points to the thing to which the card belongs

    private float _aside;                                   // metres that the card stands east of its usual place
    private float _tailHeight;                              // units that the tail stands above the card; negative below the card, 0 at its side

    /// <summary>How many metres east the card has to go so that it does not hide the hero; negative to the west.</summary>
    /// <param name="east">Metres that the hero stands east of the thing to which the card belongs.</param>
    private float FindAside(in Rect place, in Rect hero, float metre, float east)
    {
        if (place.Max.Y < hero.Min.Y || place.Min.Y > hero.Max.Y)
            return 0;
        var (toWest, toEast) = ((hero.Min.X - place.Max.X) / metre - Gap, (hero.Max.X - place.Min.X) / metre + Gap);
        // A button would hide the card here, and on the other side of the hero there is room.
        if (toWest >= 0 && toEast <= MostAside && !_isSign && HasButton(place, 0) && !HasButton(place, toEast * metre))
            return toEast;
        if (toWest >= 0 || toEast <= 0)
            return 0;
        var isAside = MathF.Abs(_aside) > Gap;
        // A sign takes the side that is closer to its usual place. Far from there it would seem to belong to something else.
        var isWest = _isSign ? -toWest < toEast - (isAside ? MathF.Sign(_aside) * LeastGain : 0)
            : MathF.Abs(east) > Beside ? east > 0 : isAside ? _aside < 0 : -toWest < toEast;
        // A sign keeps away from the next sign, or it would seem to belong there.
        var leeway = _isSign ? Airspace.Current.FindLeeway(_air) : (West: float.PositiveInfinity, East: float.PositiveInfinity);
        var (fitsWest, fitsEast) = (-toWest <= MathF.Min(leeway.West / metre, MostAside), toEast <= MathF.Min(leeway.East / metre, MostAside));
        if (!fitsWest && !fitsEast)
            return 0;
        if (fitsWest && fitsEast && !_isSign && HasButton(place, toWest * metre) is var isHidden && HasButton(place, toEast * metre) != isHidden)
            return isHidden ? toEast : toWest;
        return fitsWest && (isWest || !fitsEast) ? toWest : toEast;
    }

    private static bool HasButton(in Rect place, float east) => Airspace.Current.HasButton(Move(place, east));

    /// <summary>How many metres east the card has to go to lie within the window; negative to the west.</summary>
    private float FindInside(in Rect place, float metre)
    {
        var rim = Gap * metre;
        return MathF.Max(rim - place.Min.X, MathF.Min(World.Platform.Window.Size.X - rim - place.Max.X, 0)) / metre;
    }

    private void StandAside(float aside)
    {
        var step = (aside - _aside) * AsideShare;
        // A card in the very plane of the camera has no place on the screen, so its step is not a number.
        if (MathF.Abs(step) < AtRest || !float.IsFinite(step))
            return;
        Transform.Position += Vector3.UnitX * step;
        _aside += step;
        if (_tailHeight != 0)
        {
            PointHome();
            return;
        }
        // Hides the tail if the card has gone to the other side of its pad: the tail would point away from the pad.
        var east = Transform.Position.X - (Transform.Parent ?? Transform).Position.X;
        var usual = east - _aside;
        _tail?.Enabled = MathF.Abs(usual) < Gap || MathF.Sign(east) == MathF.Sign(usual);
    }

    /// <summary>Turns the tail so that it still points to the thing to which the card belongs.</summary>
    private void PointHome()
    {
        if (_tail?.GetComponent<Box>() is not { } tail)
            return;
        var radius = tail.Rect.Width / 2;
        var outward = MathF.Sign(_tailHeight) * radius;
        var home = new Vector2(-_aside / Unit, outward);
        var most = MathF.Max(_box.Rect.Width / 2 - radius, 0);
        var root = new Vector2(Math.Clamp(home.X, -most, most), -outward);
        var way = Vector2.Normalize(home - root);
        tail.Position = root + way * (radius + MathF.Abs(_tailHeight));
        tail.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.X, -way.Y));
    }
}
