namespace Tidemark.Game;

// Lets the camera look at something new that came up far away.
public sealed partial class GameplayCamera
{
    private const float GlanceTime = 1;                     // seconds that the camera stays at the place
    private const float GlancePatience = 1;                 // seconds to wait for another flight of the camera, which could show the place on its way
    private const float ArrivalRim = 0.3f;                  // share of the picture; a new place that comes into view counts as seen once it is this far from each edge

    private Transform? _glance;                             // the new place that the player is still to see, if any

    /// <summary>Shows a new place, mostly on the way to what is shown next. So two pieces of news cost the player one flight.</summary>
    public IEnumerator<Wait> Glance(Transform place)
    {
        _glance = place;
        for (var time = 0f; _glance == place && !IsInPicture(place.Position, time > 0 ? ArrivalRim : ClearRim); time += World.Clock.DeltaTime)
        {
            if (time > GlancePatience && !Joystick.IsBusy && Eye.IsFree(MomentRank.Find, Attention.Screen | Attention.Concerns))
                FocusTarget(this, null, 0, 0, isAsked: true);
            yield return Wait.Frame;
        }
        if (_glance == place)
            _glance = null;
    }

    private IEnumerator<Wait> LookOnTheWay(Transform place)
    {
        ShownPlace = place;
        yield return Wait.For(MoveTo(place, MoveTime));
        if (_glance == place)
            _glance = null;
        // The camera stays longer if a headline tells of what is new there.
        for (var time = 0f; (time < GlanceTime || Eye.IsOn(Attention.Headline)) && !IsCalledBack; time += World.Clock.DeltaTime)
            yield return Wait.Frame;
    }
}
