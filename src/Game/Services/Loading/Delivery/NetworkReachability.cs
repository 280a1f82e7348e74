namespace Tidemark.Game;

/// <summary>The way to the internet, if there is one.</summary>
public enum NetworkReachability
{
    NotReachable,
    ReachableViaCarrierDataNetwork,
    ReachableViaLocalAreaNetwork,
}
