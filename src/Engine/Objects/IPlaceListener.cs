namespace Tidemark.Engine;

/// <summary>Hears when an object is placed anew or changes its layer, so that nobody has to look at every object each tick.</summary>
internal interface IPlaceListener
{
    /// <summary>Comes once for many moves until somebody reads the place again. It may only take a note.</summary>
    void OnPlaceChanged();
}
