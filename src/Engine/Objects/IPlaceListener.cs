namespace Tidemark.Engine;

/// <summary>Hears when an object moves or changes its layer, so that nobody has to look at every object each tick.</summary>
internal interface IPlaceListener
{
    /// <summary>Called when the object moves or changes its layer. Further moves are not reported until somebody has read the place. The listener must do no more than note the change.</summary>
    void OnPlaceChanged();
}
