namespace Tidemark.Engine;

/// <summary>Hears when an object is placed anew or changes its layer, so that nobody has to look at every object each tick.</summary>
internal interface IPlaceListener
{
    /// <summary>Called once for many moves, until somebody reads the place again. The listener may only note it.</summary>
    void OnPlaceChanged();
}
